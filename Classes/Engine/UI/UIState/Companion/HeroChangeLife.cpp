#include "HeroChangeLife.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr Numbered kChoices{"HeroButton", 1, 4};

int64_t NextCircle(const Hero_Obj& hero) { return int64_t(hero.circle) + 1; }

} // namespace

void CHeroChangeLife::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CHeroChangeLife::OnShow},
        {CMD_DeleteHero, &CHeroChangeLife::OnDeleted},
        {kChoices, UI_CLICK, &CHeroChangeLife::OnHero},
        {"Button_Start", UI_CLICK, &CHeroChangeLife::OnStart},
        {"Button_Return", UI_CLICK, &CHeroChangeLife::OnReturn},
    });
}

std::vector<const Hero_Obj*> CHeroChangeLife::Others() const
{
    std::vector<const Hero_Obj*> others;
    for (const Hero_Obj& hero : GetHeroSystem()->heroes)
        if (hero.id != m_nHero) others.push_back(&hero);
    return others;
}

void CHeroChangeLife::OnShow(int hero)
{
    m_nHero = hero > 0 ? hero : GetHeroSystem()->GetFirstHeroID();
    m_nGoes = 0;
    m_Cost.Ask();
    OnHero(kChoices.first);
}

void CHeroChangeLife::AskCost()
{
    if (const Hero_Obj* reborn = GetHeroSystem()->GetHero(m_nHero))
        ModGirl()->Request_GetHeroCircleMoney(int(std::min<int64_t>(NextCircle(*reborn), INT_MAX)));
}

void CHeroChangeLife::OnHero(int n)
{
    const auto others = Others();
    const auto* other = At(others, n - 1);
    m_nGivenUp = other ? (*other)->id : 0;
    Draw();
}

// Once he is gone, the other one has been reborn.
void CHeroChangeLife::OnDeleted()
{
    constexpr NOTICE reborn{227};
    if (m_nGoes <= 0 || GetHeroSystem()->GetHero(m_nGoes)) return Draw();
    Notice(reborn);
    HideForm();
}

void CHeroChangeLife::OnStart()
{
    constexpr NOTICE needsTwo{250};
    constexpr BOX givesUpMore{20153};
    if (m_nHero <= 0 || m_nGivenUp <= 0) return Notice(needsTwo);
    const Hero_Obj *hero = GetHeroSystem()->GetHero(m_nHero), *givenUp = GetHeroSystem()->GetHero(m_nGivenUp);
    if (!hero || !givenUp) return;
    if (givenUp->circle > hero->circle) return Confirm(givesUpMore, {}, {m_nHero, m_nGivenUp});
    Begin(m_nHero, m_nGivenUp);
}

void CHeroChangeLife::Begin(int hero, int givenUp)
{
    ModGirl()->Request_Circel(hero, givenUp);
    m_nGoes = givenUp;
    m_Reborn.Await();
}

void CHeroChangeLife::OnReturn()
{
    HideForm();
    Open(WND_RoleState, ROLE_Companions);
}

void CHeroChangeLife::Draw()
{
    const auto others = Others();
    for (int n = kChoices.first; n <= kChoices.last; ++n) {
        const auto* other = At(others, n - 1);
        const bool chosen = other && (*other)->id == m_nGivenUp;
        Ctrl(kChoices[n], "Pic_Role").Pic(other ? HeroPortrait((*other)->kind, (*other)->sex, chosen) : "");
        Ctrl(kChoices[n]).Selected(chosen);
    }
    const Hero_Obj *hero = GetHeroSystem()->GetHero(m_nHero), *givenUp = GetHeroSystem()->GetHero(m_nGivenUp);
    const Hero_Obj* result = givenUp ? hero : nullptr;
    const struct {
        std::string name;
        const Hero_Obj* who;
        std::string level;
    } places[] = {{"FirstHero", hero, hero ? LevelText(hero->circle, hero->level) : ""},
                  {"LastHero", givenUp, givenUp ? LevelText(givenUp->circle, givenUp->level) : ""},
                  {"ResultHero", result, result ? LevelText(NextCircle(*result), 1) : ""}};
    for (const auto& [name, who, level] : places) {
        Ctrl(name + "Button", "Pic_Role").Pic(who ? HeroPortrait(who->kind, who->sex) : "");
        Ctrl(name + "_Level").Caption(level);
        Ctrl(name + "_Job").Caption(who ? GetStringJob(who->job) : "");
    }
}

void CHeroChangeLife::ShowCost(int command)
{
    const int cost = command != 0 ? RoleData<HeroRebirth>().cost : 0;
    Ctrl("Static_Need_Coin").Caption(cost > 0 ? "需要金币：" + tostring(cost) : "");
    DrawStart();
}
