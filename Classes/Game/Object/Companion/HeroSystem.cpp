#include "Game/Object/Companion/HeroSystem.h"

#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/Text.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/RoleData.h"

namespace {

// Unless it lies in a bag by now, or waits for a cell there.
void EndWorn(int64_t id)
{
    const CObject_Item* item = FindItem(id);
    if (item && item->uiPos == kWornByHero && !CObject_Bag::IsAwaited(id)) DestroyItem(id);
}

} // namespace

CHeroSkill* Hero_Obj::GetHeroSkill(int skill)
{
    const auto found = std::ranges::find(m_Skills, skill, &CHeroSkill::id);
    return found == m_Skills.end() ? nullptr : &*found;
}

const CHeroSkill* Hero_Obj::GetHeroSkillBySlot(int slot) const
{
    const auto found = std::ranges::find(m_Skills, slot, &CHeroSkill::slot);
    return found == m_Skills.end() ? nullptr : &*found;
}

void Hero_Obj::AddHeroSkill(const CHeroSkill& skill)
{
    if (CHeroSkill* known = GetHeroSkill(skill.id)) {
        *known = skill;
    } else if (skill.slot >= 1 && skill.slot <= kSkills && !GetHeroSkillBySlot(skill.slot)) {
        m_Skills.push_back(skill);
    }
}

void Hero_Obj::DeleteHeroSkill(int skill)
{
    std::erase_if(m_Skills, [skill](const auto& known) { return known.id == skill; });
}

int Hero_Obj::GetUIPOS(int kind, int slot)
{
    const int second = slot != 0;
    if (kind >= 2 && kind <= 5) return kind - 1;
    if (kind == 6) return 5 + second;
    if (kind == 7) return 7 + second;
    return kind >= 8 && kind <= 15 ? kind + 1 : 0;
}

CObject_Item* Hero_Obj::GetHeroItemByPos(int pos) const
{
    return pos >= 1 && pos <= kSlots ? FindItem(m_Items[pos - 1]) : nullptr;
}

void Hero_Obj::AddHeroItem(CObject_Item& item)
{
    int64_t& place = m_Items[GetUIPOS(item.GetType(), item.slot)];
    if (place != item.id) EndWorn(std::exchange(place, item.id));
    item.uiPos = kWornByHero;
}

void Hero_Obj::RemoveItem(int64_t item) { std::ranges::replace(m_Items, item, 0); }

void Hero_Obj::DestroyItems()
{
    for (int64_t& item : m_Items) EndWorn(std::exchange(item, 0));
}

void CHeroSystem::Release()
{
    for (Hero_Obj& hero : heroes) hero.DestroyItems();
    heroes.clear();
}

bool CHeroSystem::AddHero(HeroRow row)
{
    if (GetHero(row.id)) return false;
    heroes.emplace_back(std::move(row));
    if (CDefaultCallHero::hero < 1) {
        CDefaultCallHero::hero = heroes.back().id;
        CDefaultCallHero::SaveDefaultCallHeroID();
    }
    return true;
}

void CHeroSystem::DeleteHero(int id)
{
    const auto found = std::ranges::find(heroes, id, &Hero_Obj::id);
    if (found == heroes.end()) return;
    found->DestroyItems();
    heroes.erase(found);
    if (RoleData<StonePlace>().hero == id) RoleData<StonePlace>() = {};
}

Hero_Obj* CHeroSystem::GetHero(int id)
{
    const auto found = std::ranges::find(heroes, id, &Hero_Obj::id);
    return found == heroes.end() ? nullptr : &*found;
}

Hero_Obj* CHeroSystem::GetHeroByIndex(int index)
{
    return index >= 0 && index < int(heroes.size()) ? &heroes[index] : nullptr;
}

void CHeroSystem::PutOn(Hero_Obj& hero, CObject_Item& item)
{
    for (Hero_Obj& other : heroes) other.RemoveItem(item.id);
    hero.AddHeroItem(item);
}

void CHeroSystem::TakeOff(int64_t item)
{
    for (Hero_Obj& hero : heroes) hero.RemoveItem(item);
    EndWorn(item);
}

CHeroSystem* GetHeroSystem()
{
    static auto& one = *new CHeroSystem;
    return &one;
}

std::string LevelText(int64_t circle, int level) { return "【" + tostring(circle) + "转】" + tostring(level) + "级"; }
