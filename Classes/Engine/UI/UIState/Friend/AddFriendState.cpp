#include "AddFriendState.h"

#include "Engine/UI/RichText.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/Object/Friend/FriendData.h"
#include "Game/Object/RoleData.h"

constexpr NOTICE kFriendAsked{22};
constexpr NOTICE kFriendsAsked{23};

void CAddFriendState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAddFriendState::Draw},
        {UI_HIDDEN, [] { RoleData<RecommendedFriends>() = {}; }},
        {"Button_OneKey", UI_CLICK, &CAddFriendState::OnAddAll},
        {"Member_List", UI_CLICK, &CAddFriendState::OnAdd},
    });
}

void CAddFriendState::Draw()
{
    const auto& players = RoleData<RecommendedFriends>().players;
    Ctrl("Button_OneKey").Enabled(!players.empty());
    Ctrl("Text_Nothing").Visible(players.empty());
    for (auto [row, player] : Ctrl("Member_List").Fill(players)) {
        row["Text_Name"].Caption(player.name);
        row["Text_Sex"].Caption(GetStringSex(player.sex));
        row["Text_Job"].Caption(GetStringJob(player.job));
        row["Text_Level"].Caption(player.level);
        row["Button_Add"].Enabled(!player.asked);
    }
}

void CAddFriendState::OnAdd(const Tap& tap)
{
    auto* player = At(RoleData<RecommendedFriends>().players, tap.index);
    if (!player || tap.part != "Button_Add") return;
    ModFriend()->Request_AddSocialRelation(SOCIAL_Begins, SOCIAL_Friend, -1, player->name);
    Notice(kFriendAsked, PlainText(player->name));
    player->asked = true;
    Draw();
}

void CAddFriendState::OnAddAll()
{
    const auto& players = RoleData<RecommendedFriends>().players;
    if (players.empty()) return;
    for (const auto& player : players)
        ModFriend()->Request_AddSocialRelation(SOCIAL_Begins, SOCIAL_Friend, -1, player.name);
    Notice(kFriendsAsked);
    OnClose();
}
