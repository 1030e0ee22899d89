#include "FriendState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/TextType.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/Object/Friend/FriendData.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr NOTICE kNobodyChosen{183};
constexpr BOX kAddFriend{20002}, kMood{20034}, kExpel{20095}, kBetray{20096};
constexpr int kHelp = 8;
constexpr int kMoodRoom = 50; // two lines
constexpr Numbered kCards{"Staitic_FriendTemplate_", 1, 6};

// Other windows open a tab by its number.
constexpr int kFirstTab = 16;
struct STab {
    const char* button;
    RELATION relation;
    int about = -1; // the text that explains it while it is empty
};
constexpr STab kTabs[] = {
    {"Button_Friend", RELATION_Friend},
    {"Button_Master", RELATION_Master, 0},
    {"Button_FightTeam", RELATION_FightTeam, 1},
    {"Button_Mate", RELATION_Mate, 2},
    {"Button_Enemy", RELATION_Enemy},
};

std::string GetDefalutMood(unsigned number)
{
    const CDataBase* moods = Tables::Of<_DBC_MOOD>();
    const unsigned count = moods ? moods->GetRecordsNum() : 0;
    const auto* row = count > 0 ? Row<_DBC_MOOD>(1 + number % count) : nullptr;
    return row ? std::string(row->text) : "";
}

// What can be done with him. Most of it asks that he is there.
std::vector<TIP_BUTTON> MenuOf(const FriendRelation& player, RELATION relation)
{
    if (relation == RELATION_Enemy) return {BTN_RemoveEnemy};
    std::vector<TIP_BUTTON> menu;
    if (player.online && relation == RELATION_FightTeam)
        menu = {BTN_Chat, BTN_InviteToTeam};
    else if (player.online)
        menu = {BTN_LookAtEquip, BTN_Chat, BTN_InviteToTeam, BTN_GiveGift};
    const bool learns = relation == RELATION_Master || relation == RELATION_Pupil;
    if (player.online && learns && !player.Is(RELATION_Graduate)) menu.push_back(BTN_Summon);
    if (relation == RELATION_Friend) menu.push_back(BTN_RemoveFriend);
    return menu;
}

void ShowPlayer(const CtrlRef& place, const FriendRelation& player)
{
    place["Pic_Hero"].Pic(GetHeroPic(player.job, player.sex, player.online));
    place["Static_Name"].Caption(player.name);
    place["Static_Level"].Caption(player.level);
    place["Static_Job"].Caption(GetStringJob(player.job));
}

} // namespace

void CFriendState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFriendState::OnShow},
        {CMD_UpdataSocial, &CFriendState::ShowInfo},
        {CMD_ADD_FRIENDINFO, &CFriendState::ShowInfo},
        {CMD_ReplaceFriendInfo, &CFriendState::ShowInfo},
        {CMD_ChangeRoleName, &CFriendState::ShowInfo},
        {CMD_Get_FriendList, &CFriendState::DrawCards},
        {CMD_Get_Listener, &CFriendState::DrawCards},
        {CMD_SetMod, &CFriendState::SetMoodToUI},
        {UIEvent::OwnMood, &CFriendState::SetMoodToUI},
        {kCards, UI_CLICK, &CFriendState::OnSelect},
        {"dirslider", UI_SWIPE_UP, &CFriendState::OnTurn, 1},
        {"dirslider", UI_SWIPE_DOWN, &CFriendState::OnTurn, -1},
        {"Master_List", UI_CLICK, &CFriendState::OnClickMasterList},
        {"Button_Mood", UI_CLICK, [] { Ask(kMood); }},
        {"Button_AddFriend", UI_CLICK, [] { Ask(kAddFriend); }},
        {"Button_Track", UI_CLICK, &CFriendState::OnTrack},
        {"Button_Help", UI_CLICK, WND_HelpState, kHelp},
    });
    for (const STab& tab : kTabs)
        Bind({{{"Static_Menu", tab.button}, UI_CLICK, &CFriendState::OnChangeLabel, int(&tab - kTabs) + kFirstTab}});
}

void CFriendState::OnShow(int tab)
{
    m_nMoods = RandInt(0, 9'999);
    RoleData<FriendPlaces>().clear();
    ModFriend()->Request_RelationList();
    ModFriend()->Request_Get_FriendList(LIST_Friends);
    OnChangeLabel(tab);
    const SMySelf me = MySelf();
    Ctrl("Pic_Hero").Pic(GetHeroPic(me.job, me.sex, 1));
    SetMoodToUI();
}

void CFriendState::SetMoodToUI()
{
    const std::string& mood = RoleData<OwnMood>().text;
    Ctrl("Text_Mood").Text(mood.empty() ? "点击此处可编辑心情！" : PlainText(mood));
}

// Tabs

void CFriendState::OnChangeLabel(int tab)
{
    m_nTab = At(kTabs, tab - kFirstTab) ? tab - kFirstTab : 0;
    for (const STab& one : kTabs) Ctrl("Static_Menu", one.button).Selected(&one == &kTabs[m_nTab]);
    const bool isList = kTabs[m_nTab].relation == RELATION_Master;
    Ctrl("Master_List").Visible(isList);
    for (int n = kCards.first; n <= kCards.last; ++n) Ctrl(kCards[n]).Visible(!isList);
    for (const char* ofCards : {"dirslider", "TTF_Page", "Pic_Page", "Pic_Line", "Button_Left", "Button_Right"})
        Ctrl(ofCards).Visible(!isList);
    OnPage(1);
}

void CFriendState::OnPage(int page)
{
    m_nPage = page;
    m_SelectName.clear();
    ShowInfo();
}

// Friends come and go while he reads: his page stays, and whom he has chosen as long as that one is on it.
void CFriendState::ShowInfo()
{
    const auto& [button, relation, about] = kTabs[m_nTab];
    m_Shown.clear();
    relation == RELATION_Master ? ShowMasterList() : ShowCards();
    if (std::ranges::find(m_Shown, m_SelectName, &SShown::name) == m_Shown.end()) m_SelectName.clear();
    const bool explains = m_Shown.empty() && about >= 0;
    Ctrl("Text_Nothing").Visible(m_Shown.empty() && !explains);
    Ctrl("View_Desc").Visible(explains);
    if (!explains) return;
    Ctrl("View_Desc", "Text_Desc").Text(GetDescriptionString(about));
    Ctrl("View_Desc").ToTop();
}

void CFriendState::ShowCards()
{
    const RELATION relation = kTabs[m_nTab].relation;
    const auto& players = GetFriendSystem()->GetRelationVec(relation);
    const int cards = kCards.Count(), pages = PagesFor(players.size(), cards);
    const int page = std::min(m_nPage, pages);
    for (const FriendRelation& player : players | std::views::drop((page - 1) * cards) | std::views::take(cards)) {
        m_Shown.push_back({player, relation});
        if (player.mood.empty()) m_Shown.back().mood = GetDefalutMood(m_nMoods + unsigned(player.id));
    }
    DrawCards();
    m_Pages.Set(page, pages);
}

void CFriendState::DrawCards()
{
    if (kTabs[m_nTab].relation == RELATION_Master) return;
    for (auto [card, player] : Ctrl().Fill(m_Shown, kCards)) {
        const auto& places = RoleData<FriendPlaces>();
        const auto known = places.find(player.id);
        const FriendPlace place = known != places.end() ? known->second : FriendPlace();
        ShowPlayer(card, player);
        card["Text_Place"].Text(Coloured(place.online ? COLOUR_Fine : COLOUR_Idle, place.map));
        card["Static_Mod"].Caption(Shortened(player.mood, place.map.empty() ? kMoodRoom : kMoodRoom / 2));
        card["Pic_Select"].Visible(player.name == m_SelectName);
    }
}

void CFriendState::ShowMasterList()
{
    for (const RELATION relation : {RELATION_Master, RELATION_Pupil, RELATION_Graduate})
        for (const FriendRelation& player : GetFriendSystem()->GetRelationVec(relation))
            m_Shown.push_back({player, relation});
    for (auto [row, player] : Ctrl("Master_List").Fill(m_Shown)) {
        ShowPlayer(row, player);
        row["Pic_Select"].Visible(player.name == m_SelectName);
        row["Static_Intimacy"].Caption("亲密度:" + tostring(std::max(player.intimacy, 0)));
        row["Pic_IsMaster"].Visible(player.relation == RELATION_Master);
        row["Pic_IsGraduate"].Visible(player.relation == RELATION_Graduate);
        row["Button_Betray"].Visible(player.relation == RELATION_Master);
        row["Button_Expel"].Visible(player.relation == RELATION_Pupil);
    }
}

// Whoever is touched

void CFriendState::OnSelect(const Tap& tap, int card)
{
    for (int n = kCards.first; n <= kCards.last; ++n) Ctrl(kCards[n], "Pic_Select").Visible(n == card);
    if (const SShown* player = At(m_Shown, card - kCards.first)) Select(*player, tap.at);
}

void CFriendState::OnClickMasterList(const Tap& tap)
{
    const SShown* player = At(m_Shown, tap.index);
    if (!player) return;
    for (auto [row, each] : Ctrl("Master_List").Fill(m_Shown)) row["Pic_Select"].Visible(&each == player);
    m_SelectName = player->name;
    if (tap.part == "Button_Expel")
        Ask(kExpel, {GetMsgBoxPrice(kExpel), PlainText(player->name)},
            {SOCIAL_Ends, SOCIAL_Disciple, player->id, player->name});
    else if (tap.part == "Button_Betray")
        Ask(kBetray, {}, {SOCIAL_Ends, SOCIAL_Master, player->id, player->name});
    else
        Select(*player, tap.at);
}

void CFriendState::Select(const SShown& player, stage::Vec at)
{
    m_SelectName = player.name;
    ShowPlayerMenu(at, {player.name, player.id, player.job, player.sex, player.level}, MenuOf(player, player.relation));
}

void CFriendState::OnTrack()
{
    m_SelectName.empty() ? Notice(kNobodyChosen) : Open(WND_FriendTrackPlayerState, m_SelectName);
}
