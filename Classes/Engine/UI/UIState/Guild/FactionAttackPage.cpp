#include "FactionAttackPage.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"

constexpr Numbered kPosts{"Master", 1, 5};
constexpr int kTitle = 501, kWeapon = 573, kRide = 736; // templates

void CFactionAttackPage::registerAllCallFunc()
{
    Bind({
        {Record<strResponseSBKInfo>, &CFactionAttackPage::DrawCastle},
        {Record<strSbkDefendInfo>, &CFactionAttackPage::DrawCastle},
        {Record<strSBKBaseInfo>, &CFactionAttackPage::OnTold},
        {CMD_SBKBaseInfo, &CFactionAttackPage::OnTold},
        {CMD_GetGuildInfo, &CFactionAttackPage::DrawPosts},
        {{"F_View&Master", 1, 5, "Static_Title"}, UI_CLICK, &CFactionAttackPage::OnTitle},
        {{"F_View&Master", 1, 5, "Button_Get"}, UI_CLICK, &CFactionAttackPage::OnWelfare},
        {{"F_View&Master", 1, 5, "Button_Alter"}, UI_CLICK, &CFactionAttackPage::OnChangePost},
        {"Static_DownLeft&Button_AttackRule", UI_CLICK, WND_FactionRuleState, int(WAR_Rules)},
        {"Static_DownLeft&Button_AwardRule", UI_CLICK, WND_FactionRuleState, int(WAR_Awards)},
        {"Static_DownLeft&Grid_Award_1", UI_CLICK, &CFactionAttackPage::OnAward, kWeapon},
        {"Static_DownLeft&Grid_Award_2", UI_CLICK, &CFactionAttackPage::OnAward, kRide},
    });
}

void CFactionAttackPage::Draw()
{
    constexpr int winners = 29000; // pictures, by sex
    ModFaction()->RequestSBKInfo();
    m_bTold = false;
    const int sex = MySelf().sex;
    Ctrl("Static_Hero", "Static_Pic").Pic(sex >= 0 ? winners + sex : 0);
    Ctrl("Static_Hero", "Button_Preview").Visible(false);
    ShowItem(Ctrl("Static_DownLeft", "Grid_Award_1"), LookOf(kWeapon));
    ShowItem(Ctrl("Static_DownLeft", "Grid_Award_2"), LookOf(kRide));
    DrawCastle();
    DrawPosts();
}

void CFactionAttackPage::DrawCastle()
{
    const auto& castle = RoleData<CastleData>();
    Ctrl("AttackInfo_List", "TextInfo").Text(castle.siege);
    Ctrl("F_View", "Static_OccupyFaction", "Static_Name").Caption(castle.guild);
    Ctrl("Static_DownLeft", "Static_FName").Text(PlainText(castle.defender));
}

void CFactionAttackPage::OnTold()
{
    m_bTold = true;
    DrawPosts();
}

// The lord, if he leads the guild too, gives the other posts.
void CFactionAttackPage::DrawPosts()
{
    const auto& holders = RoleData<CastleData>().holders;
    const auto& awards = RoleData<CastleData>().awards;
    const std::string own = MySelf().name;
    const bool isLord = !own.empty() && !holders.empty() && holders[0] == own;
    const bool gives = m_bTold && isLord && GetGuildSystem()->IsMySelfGuildLeader();
    for (int n = kPosts.first; n <= kPosts.last; ++n) {
        const CtrlRef post = Ctrl("F_View", kPosts[n]);
        const std::string* holder = At(holders, n - kPosts.first);
        const int* count = At(awards, n - kPosts.first);
        post["Static_Name"].Text(holder ? PlainText(*holder) : "");
        post["Static_Count"].Caption(count ? "X" + tostring(*count) : "");
        post["Button_Get"].Enabled(m_bTold && holder && !own.empty() && *holder == own);
        post["Button_Alter"].Enabled(gives && n > kPosts.first);
    }
}

void CFactionAttackPage::OnChangePost(int post) { Open(WND_FactionMemberListState, int(CASTLE_OwnServer), post); }

void CFactionAttackPage::OnWelfare() { ModFaction()->RequestSBKWeal(); } // the server knows which post is his

void CFactionAttackPage::OnTitle(const Tap& tap) { OnAward(tap, kTitle); }

void CFactionAttackPage::OnAward(const Tap& tap, int item)
{
    m_Window.Mark(tap);
    ShowItemTip(tap.at, StoryOf(item));
}
