#include "NoobGiftState.h"

#include "ClientNet/Source/Requests.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/Object/Bag/NewItems.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/KnownItems.h"

namespace {

// The package's numbers are triples: a template, how many, for which job.
std::vector<ItemLook> GiftsIn(int package)
{
    constexpr size_t most = 100, anySex = 2;
    const auto numbers = Series<_DBC_ITEM_ATTR>(package, 10'000);
    std::vector<ItemLook> gifts;
    for (size_t i = 0; i + 2 < std::min(numbers.size(), most); i += 3) {
        const int tid = int(numbers[i]->value), count = int(numbers[i + 1]->value), job = int(numbers[i + 2]->value);
        const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
        if (ForHero(job, row ? int(row->sex) : anySex)) gifts.push_back(LookOf(tid, count, true));
    }
    return gifts;
}

} // namespace

void CNoobGiftState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CNoobGiftState::ShowGift},
        {UI_HIDDEN, [] { NGuideMgr()->OnEvent(WND_NoobGiftState); }},
        {UIEvent::UpdateItem, &CNoobGiftState::ShowGift},
        {"Button_Use", UI_CLICK, &CNoobGiftState::OnClickUseItem},
        {"Button_WaitUse", UI_CLICK, &CNoobGiftState::OnClose},
        {"NewItem_List", UI_CLICK, &CNoobGiftState::OnItem},
    });
}

// It may have been used meanwhile.
void CNoobGiftState::ShowGift()
{
    constexpr int use = 33003; // a picture
    const CObject_Item* gift = FindItem(RoleData<NewItems>().gift);
    if (!gift) return HideForm();
    Ctrl("Static_Text").Caption("使用" + gift->GetName());
    Ctrl("Button_Use", "Pic_Text").Pic(use);
    for (auto [cell, look] : Ctrl("NewItem_List").Fill(GiftsIn(gift->tid), {}, {"ButtonGrid_", 0, 4}))
        ShowItem(cell, look);
}

void CNoobGiftState::OnClickUseItem()
{
    EventManager()->SetGameEvent(REQUEST_UseItem, RoleData<NewItems>().gift);
    if (!CTapped::IsInVain()) OnClose();
}

void CNoobGiftState::OnClose()
{
    RoleData<NewItems>().gift = -1;
    HideForm();
}
