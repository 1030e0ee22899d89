#include "Unheard.h"

#include "Commands.h"
#include "Engine/Base/TimeSystem.h"
#include "JsonRecords.h"
#include "ServerNet.h"
#include "Wire.h"

namespace {

// Money, things, contribution, tickets, or one of a few times: not paid twice by two taps. What may rightly follow at
// once isn't here: a thing that is used or sold, one pill or draw after the other, a skill, a reward. Nor is a purchase
// whose box closes with it.
constexpr int kCosts[] = {
    // shops and trade
    CMD_BuyBackItem, CMD_BuyItemByVoucher, CMD_FreshMysticItem, CMD_SendTransferFlashInfo, CMD_DiscountItem,
    CMD_SeckillActive, CMD_JoinAuction, CMD_BuyStallItem, CMD_ActiveConsignGrid, CMD_ConsignItem, CMD_ConsignMoney,
    CMD_BuyConsign, CMD_WarehouseMoneyOp, CMD_Active_WareHouse, CMD_Active_PackBag, CMD_Invest,
    // equipment and magic
    CMD_OperateEquip, CMD_AddEquipItemStars, CMD_HighStrong, CMD_Equip_Insure, CMD_RemoveBind, CMD_FixEquip,
    CMD_FixAllEquip, CMD_OneKeyReEquip, CMD_ZhuMoJieZhen, CMD_BreakGeneralEquip, CMD_UpgradeDiamond, CMD_HandHunting,
    CMD_HandMagicItemBreak, CMD_HandDevourMagicBead,
    // he and who goes with him
    CMD_Skill_Upgrade, CMD_Skill_Upgrade_By_YB, CMD_HeroLearnSkill, CMD_Circel, CMD_ClonePractice, CMD_UpdateRidePet,
    CMD_RenewTimeRide, CMD_UpdateLevelPet, CMD_CallPartner, CMD_FuHuo, CMD_ClearRedName, CMD_ChangeJob, CMD_OpenHumor,
    CMD_UpGrandHumor,
    // the guild
    CMD_CreateGuild, CMD_Upgrade, CMD_UpBuild, CMD_UpRank, CMD_ClearBuildCDTime, CMD_GuildBuff, CMD_GuildDeclareWar,
    CMD_GuildHelp, CMD_OpenWelfale, CMD_ChallangeBoss, CMD_AddBossTimes, CMD_SXOpt, CMD_SXAddTimes,
    CMD_MoonBoxExplorerResult,
    // quests, fights and games
    CMD_FastOverQuest, CMD_FastFinishActive, CMD_FreshAdvDart, CMD_StartAdvDart, CMD_RefreshQuestRate,
    CMD_RefreshQuestRateByType, CMD_CombatPKStartAndResult, CMD_SendAddChallageTimes, CMD_SendRefreshCombatPower,
    CMD_OnClearCD, CMD_OpenPataSystem, Record<strClientRequestPata2Op>, Record<strPata2GetAward>, CMD_StartPlayAir,
    CMD_MoBaiOrBiShi, CMD_AddMoBaiTimes, CMD_MoBaiRefreshResult, CMD_StartLuckyWheel, CMD_OpenGoldEgg,
    CMD_TreasureHuntLuckValue, CMD_GetLuckItems, CMD_GetExpResult,
    // others
    CMD_GiveRedpack, CMD_SetTrackActorInfo};

// The game goes on as if these had been heard, or could never ask a second time. A new one must be free, and right
// whenever it comes, even twice: nothing that is paid for, nothing that switches to and fro, no step and no blow.
// (Twice a dungeon's awards cost ingots, but the server gives them once.)
constexpr int kCounts[] = {
    // awards, and ingots that are paid
    CMD_GetDrawYB, CMD_GetFunbenCompletedAwards, CMD_GetFbPassAward, CMD_GetMoonBoxAward, CMD_GetGuildZJ, CMD_GetSalary,
    CMD_MyCombatAward, CMD_VIPWelfare, CMD_ProOffLineInfo, CMD_ProOffLineMsgType, CMD_OnLineRewards,
    CMD_FiveStarAwardList, CMD_RobRedpack, CMD_SetAirPlane,
    // what he has chosen or written
    CMD_SetTitle, CMD_SetShortBox, CMD_SetMod, CMD_SetGuildMemo, CMD_GuildSetMemberTitle, CMD_NewManFlag,
    CMD_HasReadReponse, CMD_SetActorArchivePwd, CMD_PwdQuestion, CMD_CommitQuestion, CMD_SetSuggest, CMD_DeviceInfo,
    CMD_DialogChat, CMD_SecretChatMsg, CMD_GuildChat,
    // what he has answered to somebody
    CMD_AddSocialRelation, CMD_AgreeRelation, CMD_RequestMarried, CMD_AgreeInviteGuild, CMD_GuildAgreeRelationship,
    CMD_JoinGuildResult, CMD_AnswerJoinTeam, CMD_ResponseInviteJoinTeam, CMD_ThanksForFlower};

CTapped* s_pTap = nullptr;

int KindOf(const FLASH_MSG& request)
{
    int record = 0;
    const bool isRecord = request.GetMsgID() == CMD_NetMsg && request.GetCMD("%d", &record);
    return isRecord ? int(RECORD_First) + record : request.GetMsgID();
}

bool Costs(int kind) { return std::ranges::find(kCosts, kind) != std::end(kCosts); }

bool Counts(int kind, const FLASH_MSG& request)
{
    constexpr int ends = 1, pupil = 6; // who expels one pays
    int operation = 0, relation = 0, channel = 0;
    std::string text;
    constexpr int advertisements = 12;
    const bool speaks = kind == CMD_SetChatMsg || kind == CMD_VoiceChat; // a clip has its hearer's name for a text
    if (speaks && request.GetCMD("%d%s", &channel, &text))
        return channel != advertisements && !text.starts_with('@'); // an order of a game master
    if (kind == CMD_AddSocialRelation && request.GetCMD("%d%d", &operation, &relation) && operation == ends)
        return relation != pupil;
    return std::ranges::find(kCounts, kind) != std::end(kCounts);
}

int Send(const std::string& packet) { return Net()->SendBuff(Net()->Socket(), packet.data(), int(packet.size())); }

} // namespace

CTapped::CTapped(int64_t asked) : m_Before(std::exchange(s_pTap, this)), m_nAsked(asked) {}

CTapped::~CTapped()
{
    if (m_Before && m_Refusal != REFUSAL::None) m_Before->m_Refusal = m_Refusal;
    s_pTap = m_Before;
}

bool CTapped::IsInVain() { return s_pTap && s_pTap->m_Refusal != REFUSAL::None; }

CUnheard& Unheard()
{
    static auto& one = *new CUnheard;
    return one;
}

void CUnheard::Await()
{
    m_bAwaits = true;
    m_nAwaited = GetMSTime();
}

int CUnheard::Say(const FLASH_MSG& message, bool isAskedAgain)
{
    const int64_t now = GetMSTime();
    SSaid said{KindOf(message), {message.Packet(), message.TotalSize()}, now};
    const bool costs = Costs(said.kind), counts = Counts(said.kind, message), checks = said.kind == CMD_NetCheck;
    if (costs && !isAskedAgain && IsTooSoon(said)) {
        s_pTap->m_Refusal = REFUSAL::TooSoon;
        return 0;
    }
    if (checks) {
        m_bAwaits = false;
        said.at = std::max(now, m_nAwaited + 1); // behind it, also within a millisecond
    }
    const bool isAway = m_nLost > 0;
    const bool waits = isAway && (costs || counts || checks || s_pTap); // the line may be back before he is
    const int taken = waits ? -1 : Send(said.packet);
    if (taken < 0 && isAway && s_pTap && !counts && !isAskedAgain) s_pTap->m_Refusal = REFUSAL::Away;
    const bool isKept = counts || (taken >= 0 && (costs || checks)); // until it has been heard
    if (!isKept) return taken;

    constexpr int64_t longest = 60'000; // a line that is silent for so long is lost
    if (!m_bAnswers && !isAway) std::erase_if(m_Said, [&](const SSaid& earlier) { return now - earlier.at > longest; });
    m_Said.push_back(std::move(said));
    return int(message.TotalSize());
}

// On a slow line a second tap pays nothing, nor does a yes to what was asked before the first one had been heard, until
// he has seen what came of that.
bool CUnheard::IsTooSoon(const SSaid& said) const
{
    constexpr int64_t seen = 3'000;
    if (!s_pTap || !m_bAnswers) return false;
    const int64_t asked = s_pTap->m_nAsked;
    const auto isSame = [&](const SSaid& earlier) {
        return asked > 0 ? earlier.kind == said.kind : earlier.packet == said.packet;
    };
    if (std::ranges::any_of(m_Said, isSame)) return true;
    const auto heard = m_Heard.find(said.kind);
    return asked > 0 && heard != m_Heard.end() && heard->second > asked && said.at - heard->second < seen;
}

bool CUnheard::WantsCheck() const
{
    return m_nLost == 0 && (m_bAwaits || (!m_Said.empty() && m_Said.back().kind != CMD_NetCheck));
}

int64_t CUnheard::OnChecked()
{
    m_bAnswers = true;
    const auto check = std::ranges::find(m_Said, CMD_NetCheck, &SSaid::kind);
    if (check == m_Said.end()) return 0;
    const int64_t sent = m_nHeard = check->at;
    for (const SSaid& said : std::span(m_Said.begin(), check)) m_Heard[said.kind] = GetMSTime();
    m_Said.erase(m_Said.begin(), check + 1);
    return sent;
}

int64_t CUnheard::Silence() const
{
    if (m_nLost > 0) return GetMSTime() - m_nLost;
    const auto check = std::ranges::find(m_Said, CMD_NetCheck, &SSaid::kind);
    return check == m_Said.end() ? 0 : std::max<int64_t>(GetMSTime() - check->at, 1);
}

void CUnheard::OnLost()
{
    if (m_nLost == 0) m_nLost = GetMSTime();
}

void CUnheard::Keep()
{
    if (std::exchange(m_nLost, 0) == 0) return;
    m_bAwaits = true; // what is awaited has gone with the line, or comes before this one's answer
    for (SSaid& said : std::exchange(m_Said, {}))
        if (!Costs(said.kind) && said.kind != CMD_NetCheck) m_Kept[m_nWho].push_back(std::move(said));
}

void CUnheard::OnBack(int64_t who)
{
    m_nWho = who;
    Keep();
    for (SSaid& said : std::exchange(m_Kept[who], {})) {
        Send(said.packet);
        said.at = GetMSTime();
        m_Said.push_back(std::move(said));
    }
}

void CUnheard::Leave()
{
    Keep();
    CUnheard next;
    next.m_Kept = std::move(m_Kept);
    *this = std::move(next);
}

// Some answers take a second request, so the first check alone doesn't end it.
Waiting::operator bool() const
{
    constexpr int64_t patience = 5'000;
    const int64_t heard = Unheard().Heard();
    return m_nSince > 0 && (GetMSTime() - m_nSince < patience || (heard > 0 && heard <= m_nSince));
}
