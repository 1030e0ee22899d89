#include "FactionWelfareState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"

constexpr const char* kRow = "Pic_Welfare";
constexpr Numbered kRows{kRow, 1, 4};

static const GuildWelfare* In(int row) { return At(RoleData<GuildWelfares>().list, row - 1); }

void CFactionWelfareState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionWelfareState::OnShow},
        {CMD_WelfaleInfo, &CFactionWelfareState::Draw},
        {{kRow, 1, 4, "Button_Grid"}, UI_CLICK, &CFactionWelfareState::OnGoods},
        {{kRow, 1, 4, "Button_OpenWelfare"}, UI_CLICK, &CFactionWelfareState::OnOpenWelfare},
        {{kRow, 1, 4, "Button_GetAward"}, UI_CLICK, &CFactionWelfareState::OnGetAward},
    });
}

void CFactionWelfareState::OnShow()
{
    ModFaction()->Request_WelfaleInfo();
    Draw();
}

void CFactionWelfareState::Draw()
{
    const auto& welfares = RoleData<GuildWelfares>().list;
    Ctrl("Nothing").Visible(welfares.empty());
    for (auto [row, welfare] : Ctrl().Fill(welfares, kRows)) {
        const bool isOpen = welfare.opened != 0;
        row.Shows(welfare.goodsId);
        ShowItem(row["Button_Grid"], LookOf(welfare.goodsId), {"Pic_Grid"});
        row["Text_Name"].Caption(CObject_Item::GetItemName(welfare.goodsId));
        row["Text_OpenState"].Caption(isOpen ? "当前剩余次数：" + tostring(welfare.timesLeft) + "次" : "未开启");
        row["Button_OpenWelfare"].Enabled(!isOpen);
        row["Button_GetAward"].Enabled(isOpen && welfare.timesLeft > 0);
    }
}

void CFactionWelfareState::OnGoods(const Tap& tap, int row)
{
    if (const GuildWelfare* welfare = In(row)) ShowItemTip(tap.at, StoryOf(welfare->goodsId));
}

void CFactionWelfareState::OnOpenWelfare(int row)
{
    constexpr int before = 20122; // a question for each row
    const GuildWelfare* welfare = In(row);
    if (!welfare || RefusedToMembers()) return;
    const BOX asks{before + row};
    Ask(asks, {GetMsgBoxPrice(asks)}, {row, welfare->goodsId});
}

void CFactionWelfareState::OnGetAward(int row)
{
    if (const GuildWelfare* welfare = In(row)) ModFaction()->Request_GetWelfale(welfare->goodsId);
}
