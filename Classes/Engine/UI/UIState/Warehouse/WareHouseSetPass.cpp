#include "WareHouseSetPass.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Warehouse/WarehouseData.h"

namespace {

constexpr NOTICE kEmpty{144}, kWrong{145}, kDiffer{146};
constexpr int kOpen = 35001, kClosed = 35002; // pictures

enum TAB { TAB_Unlock = 1, TAB_Set, TAB_Change, TAB_Remove, TAB_About };
constexpr Numbered kTabs{"Button_SetPass", 1, TAB_About};
constexpr const char* kTitles[] = {"临时解锁", "设置密锁", "修改密锁", "取消密锁", "密锁说明"};

// What each tab but the last asks the server for. A new password is typed twice, at the end.
struct Operation {
    int number;
    int boxes, filled; // those that mustn't be empty
};
constexpr Operation kOperations[] = {{1, 1, 1}, {3, 2, 1}, {4, 3, 3}, {5, 1, 1}};
constexpr const char* kBoxes[] = {"Edit_Pass", "Edit_Pass1", "Edit_Pass2"};

int Lock() { return RoleData<WarehouseData>().lock; }

} // namespace

void CWareHouseSetPass::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CWareHouseSetPass::OnShow},
        {CMD_WareHouse_PASSWORD, &CWareHouseSetPass::OnAnswer},
        {kTabs, UI_CLICK, &CWareHouseSetPass::OnTab},
        {"Static_Set1&Button_Define", UI_CLICK, &CWareHouseSetPass::OnSend, TAB_Unlock},
        {"Static_Set2&Button_SetPass", UI_CLICK, &CWareHouseSetPass::OnSend, TAB_Set},
        {"Static_Set3&Button_Save", UI_CLICK, &CWareHouseSetPass::OnSend, TAB_Change},
        {"Static_Set4&Button_Cancel", UI_CLICK, &CWareHouseSetPass::OnSend, TAB_Remove},
    });
}

void CWareHouseSetPass::OnShow()
{
    for (int tab = TAB_Unlock; tab < TAB_About; ++tab)
        for (const char* box : kBoxes) Ctrl(Numbered{"Static_Set"}[tab], box).Caption("");
    const bool exists = Lock() != WarehouseData::NoPassword;
    for (int tab = TAB_Unlock; tab < TAB_About; ++tab) Ctrl(kTabs[tab]).Enabled((tab != TAB_Set) == exists);
    Ctrl("Static_Lock").Pic(exists ? kClosed : kOpen);
    OnTab(exists ? TAB_Unlock : TAB_Set);
}

// A closed warehouse has nothing to show.
void CWareHouseSetPass::OnClose()
{
    HideForm();
    if (Lock() != WarehouseData::Locked) return;
    for (const WND window : {WND_WarehouseState, WND_SmallBag}) Close(window);
}

void CWareHouseSetPass::OnTab(int tab)
{
    Choose(tab, kTabs);
    for (int n = TAB_Unlock; n <= TAB_About; ++n) Ctrl(Numbered{"Static_Set"}[n]).Visible(n == tab);
    Ctrl("Static_title").Caption(kTitles[tab - 1]);
}

void CWareHouseSetPass::OnSend(int tab)
{
    const Operation& operation = kOperations[tab - 1];
    std::vector<std::string> typed;
    for (int n = 0; n < operation.boxes; ++n) {
        typed.push_back(Ctrl(Numbered{"Static_Set"}[tab], kBoxes[n]).Caption());
        if (n < operation.filled && typed.back().empty()) return Notice(kEmpty);
    }
    if (typed.size() > 1 && typed.back() != typed[typed.size() - 2]) return Notice(kDiffer);
    m_nSent = tab;
    EventManager()->SetGameEvent(REQUEST_HouseSetPassWord, operation.number, typed[0],
                                 tab == TAB_Change ? typed[1] : "");
}

void CWareHouseSetPass::OnAnswer()
{
    const int sent = std::exchange(m_nSent, 0);
    if (sent == 0) return; // he is typing
    const bool wrong = (sent == TAB_Unlock && Lock() == WarehouseData::Locked) ||
                       (sent == TAB_Remove && Lock() != WarehouseData::NoPassword);
    if (wrong) return Notice(kWrong);
    if (sent == TAB_Unlock) return HideForm(); // his things are there, and not covered
    OnShow();
}
