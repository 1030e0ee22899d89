#include "BossInforState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Stage/Picture.h"

void CBossInforState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CBossInforState::OnShow},
        {CMD_GetBossInfo, &CBossInforState::ShowBossInfor},
        {Every(1000), &CBossInforState::ShowFly},
        {"Button_WorldBoss", UI_CLICK, &CBossInforState::OnClickBossTable, KIND_World},
        {"Button_MapBoss", UI_CLICK, &CBossInforState::OnClickBossTable, KIND_Map},
        {"Button_BingGongBoss", UI_CLICK, &CBossInforState::OnClickBossTable, KIND_IcePalace},
        {"Button_PersonBoss", UI_CLICK, &CBossInforState::OnClickBossTable, KIND_Personal},
        {"ShowListActiveItem", UI_CLICK, &CBossInforState::OnClickListChildActive},
        {"AwordItem_List1", UI_CLICK, &CBossInforState::OnItem},
        {"Button_GO", UI_CLICK, &CBossInforState::OnClickGoTo},
        {"Button_Fly", UI_CLICK, &CBossInforState::OnClickFly},
        {"Button_Look", UI_CLICK, &CBossInforState::OnClickLookBoss},
        {Outside("Chose_Box"), UI_DOWN, &CBossInforState::HideChoseBox},
    });
}

void CBossInforState::OnShow(int kind)
{
    ModTown()->Request_GetBossInfo();
    ModTown()->Request_SysServerTime();
    m_Finish.HideChoseBox();
    OnClickBossTable(kind >= KIND_World && kind <= KIND_Personal ? kind : KIND_World);
}

void CBossInforState::OnClickBossTable(int kind)
{
    constexpr int heads = 16002; // a picture
    m_nBossType = kind;
    m_nSelectBossID = 0;
    Ctrl("Pic_read_Text").Pic(heads);
    Choose(kind - KIND_World,
           {{"Button_WorldBoss"}, {"Button_BingGongBoss"}, {"Button_MapBoss"}, {"Button_PersonBoss"}});
    ShowBossInfor();
    Ctrl("ShowListActiveItem").ToTop();
}

// The chosen one stays chosen, whatever is reported meanwhile.
void CBossInforState::ShowBossInfor()
{
    m_Listed.clear();
    for (const auto& boss : Rows<_DBC_BOSS_INFO>())
        if (boss.kind == m_nBossType && !TextsOf(boss).name.empty()) m_Listed.push_back(&boss);
    const bool isListed = std::ranges::any_of(m_Listed, [&](auto* boss) { return boss->id == m_nSelectBossID; });
    if (!isListed) m_nSelectBossID = m_Listed.empty() ? 0 : int(m_Listed.front()->id);
    for (auto [row, boss] : Ctrl("ShowListActiveItem").Fill(m_Listed)) {
        const BossTexts texts = TextsOf(*boss);
        const CtrlRef body = row["ActiveShowButton"];
        body.Selected(boss->id == m_nSelectBossID);
        body["Static_Name"].Text(m_nBossType == KIND_World ? Coloured(21, texts.name) : texts.name);
        body["Static_Time"].Text(texts.level);
        body["Static_Level"].Text(texts.state);
        body["Static_Award"].Caption(texts.exp);
        body["Static_State"].Caption(texts.killer);
    }
    ShowSelected();
}

void CBossInforState::ShowSelected()
{
    Unmark();
    const auto* boss = Row<_DBC_BOSS_INFO>(m_nSelectBossID);
    const BossTexts texts = boss ? TextsOf(*boss) : BossTexts();
    Ctrl("Static_Name").Caption(texts.name);
    Ctrl("Static_Des").Text(boss ? std::string(boss->description) : "");
    const CtrlRef model = Ctrl("Pic_Model");
    model.Set<ATTR_POS>({810, 300});
    model.Set<ATTR_CHANGE_SPRITE>(stage::Picture::make(texts.picture).get()); // its middle stands there
    for (auto [cell, drop] :
         Ctrl("AwordItem_List1").Fill(DropsOf(m_nSelectBossID), {"AwardItem_"}, {"Item_Button", 0, 2}))
        ShowItem(cell, drop);
    Ctrl("Button_Look").Enabled(boss);
    Ctrl("Button_GO").Visible(m_nBossType != KIND_World);
    Ctrl("Button_GO").Enabled(boss);
    Ctrl("Button_Fly").Visible(m_nBossType == KIND_World);
    m_Finish.Offer(boss ? int(boss->fastFinish) : 0, texts.name);
    ShowFly();
}

void CBossInforState::ShowFly()
{
    const auto* boss = Row<_DBC_BOSS_INFO>(m_nSelectBossID);
    Ctrl("Button_Fly").Enabled(boss && CanFlyTo(*boss));
}

void CBossInforState::OnClickListChildActive(const Tap& tap)
{
    const auto* boss = At(m_Listed, tap.index);
    if (!boss) return;
    m_nSelectBossID = (*boss)->id;
    ShowBossInfor();
}

void CBossInforState::OnClickLookBoss(const Tap& tap)
{
    if (const auto* boss = Row<_DBC_BOSS_INFO>(m_nSelectBossID)) ShowTips(tap.at, boss->tip);
}

void CBossInforState::OnClickFly()
{
    const auto* boss = Row<_DBC_BOSS_INFO>(m_nSelectBossID);
    if (!boss || !CanFlyTo(*boss)) return;
    FlyTo(*boss);
    HideForm();
}

// To some he is brought by an NPC.
void CBossInforState::OnClickGoTo()
{
    const auto* boss = Row<_DBC_BOSS_INFO>(m_nSelectBossID);
    if (!boss) return;
    if (boss->kind == KIND_IcePalace) FlyTo(*boss, "冰宫使者", 1);
    if (boss->kind == KIND_Personal) FlyTo(*boss, "个人BOSS", 1);
    if (boss->kind == KIND_Map) {
        CQuestObj::Quest_MoveTo({.scene = boss->scene, .tile = {boss->x, boss->y}});
        CloseLists();
    }
    HideForm();
}
