#include "NewItemBox.h"

#include "ClientNet/Source/Requests.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/Object/Bag/NewItems.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Role/MySelf.h"

namespace {

void Use(const CObject_Item& item) { EventManager()->SetGameEvent(REQUEST_UseItem, item.id); }

} // namespace

void CNewItemBox::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CNewItemBox::Draw},
        {UI_HIDDEN, [] { NGuideMgr()->OnEvent(WND_NewItemBox); }},
        {UIEvent::UpdateItem, &CNewItemBox::Draw},
        {UIEvent::HeroGrew, &CNewItemBox::Draw},
        {"Button_Use", UI_CLICK, &CNewItemBox::OnClickUseItem},
        {"Button_WaitUse", UI_CLICK, &CNewItemBox::OnClose},
        {"NewItem_List", UI_CLICK, &CNewItemBox::OnClickGird},
    });
}

void CNewItemBox::Draw()
{
    constexpr int learn = 33001, putOn = 33002; // pictures
    constexpr float width = 100;
    const auto items = NewItemsLeft();
    if (items.empty()) return HideForm();
    Ctrl("Static_Text").Caption(RoleData<NewItems>().cameNow ? "恭喜您获得新物品" : "可使用的物品");
    Ctrl("Button_Use", "Pic_Text").Pic(IsSkillBook(items.back()->tid) ? learn : putOn);
    const auto columns = float(std::min(items.size(), size_t(5)));
    if (const CtrlRef middle = Ctrl("Place_Middle")) // where a few stand
        Ctrl("NewItem_List").Set<ATTR_X>(middle.Get<ATTR_X>() - columns * width / 2);
    for (auto [cell, item] : Ctrl("NewItem_List").Fill(items, {}, {"ButtonGrid_", 0, 4})) {
        ShowItem(cell, LookOf(item));
        const int gain = GetUpPower(*item);
        cell["Static_Power_title"].Caption(gain > 0 ? "战力提升" : "");
        cell["Static_Power"].Caption(gain > 0 ? "+" + tostring(gain) : "");
    }
}

// Of several pieces of a kind he can wear only the strongest.
void CNewItemBox::OnClickUseItem()
{
    const auto items = NewItemsLeft();
    for (const CObject_Item* item : items)
        if (std::ranges::none_of(items, [item](const CObject_Item* other) {
                return other->GetType() == item->GetType() && other->score > item->score;
            }))
            Use(*item);
    if (CTapped::IsInVain()) return;
    RoleData<NewItems>().ids.clear();
    OnClose();
}

void CNewItemBox::OnClose()
{
    constexpr int usesAll = 109; // a scene
    if (MySelf().scene == usesAll)
        for (const CObject_Item* item : NewItemsLeft()) Use(*item);
    RoleData<NewItems>().ids.clear();
    RoleData<NewItems>().cameNow = true;
    HideForm();
}

void CNewItemBox::OnClickGird(const Tap& tap)
{
    Mark(tap);
    if (const int64_t* id = At(RoleData<NewItems>().ids, tap.index)) ShowItemTip(tap.at, StoryOf(FindItem(*id)));
}
