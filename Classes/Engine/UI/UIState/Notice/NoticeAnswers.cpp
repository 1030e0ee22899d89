#include "Engine/UI/UIState/Notice/NoticeAnswers.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UICallBack.h"
#include "Engine/UI/UIState/Shop/FastSellState.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Trade/TradeData.h"

namespace {

constexpr BOX kGuildInvitation{20019}, kFriend{20020}, kMaster{20021}, kApprentice{20022}, kTeamInvitation{20025},
    kTeamApplicant{20026}, kTenDaysAward{20077}, kText{20078}, kSummons{20090}, kRebirth{20144}, kAuctionStarts{20145},
    kAuctionOver{20146}, kRepair{20137}, kLessPower{20147}, kMail{20150}, kLostItems{20151};

// Asks, unless the last question of this kind has no answer yet: it would be replaced.
bool MustWait(BOX box, Values text = {}, Values answer = {})
{
    if (IsAsked(box)) return true;
    Ask(box, text, answer);
    return false;
}

constexpr auto AskRelation = [](const std::string& name, int id, int relation) {
    static const std::map<int, BOX> kBoxes = {{1, kFriend}, {5, kMaster}, {6, kApprentice}};
    const auto box = kBoxes.find(relation);
    return box != kBoxes.end() && MustWait(box->second, {PlainText(name)}, {relation, id});
};

constexpr auto AskTeam = [](const std::string& name, int applicant) {
    const std::string shown = PlainText(name);
    return applicant > 0 ? MustWait(kTeamApplicant, {shown}, {applicant}) : MustWait(kTeamInvitation, {shown}, {name});
};

constexpr auto AskRebirth = [](const std::string& place, int x, int y, const std::string& text) {
    const int scene = ToInt(place); // before a "|" and another number
    const auto* row = GetSceneCity(scene);
    return row && !row->name.empty() && MustWait(kRebirth, {std::string(row->name), text, x, y}, {scene, x, y, text});
};

bool TellOfItem(BOX box, int item)
{
    const std::string name = CObject_Item::GetItemName(item);
    return !name.empty() && MustWait(box, {name});
}

constexpr auto TellOfMail = [](int count) {
    if (count == 0) Open(WND_EMailState);
    return count > 0 && MustWait(kMail, {count});
};

constexpr auto TellOfLostItems = [](int scene, int second, int third, const std::string& items) {
    const auto* row = GetSceneCity(scene);
    return MustWait(kLostItems, {row ? std::string(row->name) : "", second, third, items});
};

// Those that give true must wait.
const std::map<PENDING, CCallBack> kAnswers = {
    {PENDING_GuildChat, [] { Open(WND_FactionChatState); }},
    {PENDING_PrivateChat, [](const std::string& partner, int id) { Open(WND_SingleChatState, partner, id); }},
    {PENDING_Trade,
     [](const std::string& name, int64_t id) { return MustWait(kAsksToTrade, {PlainText(name)}, {id, name}); }},
    {PENDING_GuildInvitation,
     [](const std::string& first, const std::string& second, int guild, int64_t inviter) {
         return MustWait(kGuildInvitation, {PlainText(first), PlainText(second)}, {guild, inviter});
     }},
    {PENDING_Relation, AskRelation},
    {PENDING_Mail, TellOfMail},
    {PENDING_Team, AskTeam},
    {PENDING_Rebirth, AskRebirth},
    {PENDING_MayJoinGuild, [] { Open(WND_FactionState); }},
    {PENDING_GuildApplicants, [] { Open(WND_FactionReviewListState); }},
    {PENDING_Text, [](const std::string& text) { return !text.empty() && MustWait(kText, {text}); }},
    {PENDING_TenDaysAward, [](int award) { return MustWait(kTenDaysAward, {award}, {award}); }},
    {PENDING_Summons, [](int scene, int at, const std::string& map,
                         const std::string& text) { return MustWait(kSummons, {text}, {scene, at, map}); }},
    {PENDING_FullBag, [] { return !OpenQuickSale(); }},
    {PENDING_WornItems, [] { Confirm(kRepair); }},
    {PENDING_AuctionStarts, [](int item) { return TellOfItem(kAuctionStarts, item); }},
    {PENDING_AuctionOver, [](int item) { return TellOfItem(kAuctionOver, item); }},
    {PENDING_LessPower, [](int power) { return power >= 0 && MustWait(kLessPower, {power}); }},
    {PENDING_LostItems, TellOfLostItems},
};

} // namespace

bool AnswerNotice(int id)
{
    auto& all = RoleData<PendingNotices>();
    const auto* entry = all.Find(id);
    if (!entry) return true;
    const CNotice notice = *entry; // the answer may remove it
    const auto answer = kAnswers.find(notice.type);
    const auto& [a, b, c, d] = notice.args;
    if (answer != kAnswers.end() && answer->second(a, b, c, d).Bool()) return false;
    all.Use(id);
    return true;
}
