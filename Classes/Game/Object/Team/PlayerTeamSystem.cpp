#include "Game/Object/Team/PlayerTeamSystem.h"

#include "Engine/UI/RichText.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kNotCaptain{8}, kNewCaptain{9}, kKicked{10}, kLeft{12};
constexpr BOX kLeave{20027}, kDisband{20028};

bool IsHero(int id) { return GetHero() && GetHero()->m_nRoleID == id; }

template <class T>
std::optional<TeamMember> Find(const std::vector<TeamMember>& members, const T& value, T TeamMember::* field)
{
    const auto found = std::ranges::find(members, value, field);
    return found == members.end() ? std::nullopt : std::optional(*found);
}

} // namespace

TeamMember MemberOf(const CObject_PlayerOther& who)
{
    return {.id = who.m_nRoleID,
            .name = who.GetCharName(),
            .level = who.GetLevel(),
            .job = who.GetJob(),
            .sex = who.GetSex(),
            .hp = who.GetHp(),
            .mp = who.GetMp(),
            .maxHp = who.GetMaxHp(),
            .maxMp = who.GetMaxMp()};
}

CPlayerTeamSystem* GetPlayerTeamSystem()
{
    static auto& team = *new CPlayerTeamSystem;
    return &team;
}

void CPlayerTeamSystem::Release() { *this = {}; }

std::vector<TeamMember> CPlayerTeamSystem::GetMembers() const
{
    std::vector<TeamMember> members;
    if (!HasTeam()) return members;
    if (GetHero()) members.push_back(MemberOf(*GetHero()));
    std::ranges::copy_if(m_Others, std::back_inserter(members), [](const auto& other) { return !IsHero(other.id); });
    return members;
}

std::optional<TeamMember> CPlayerTeamSystem::FindPlayerByID(int id) const
{
    return Find(GetMembers(), id, &TeamMember::id);
}

std::optional<TeamMember> CPlayerTeamSystem::FindPlayerByName(const std::string& name) const
{
    return Find(GetMembers(), name, &TeamMember::name);
}

TeamMember* CPlayerTeamSystem::FindOther(int id)
{
    const auto found = std::ranges::find(m_Others, id, &TeamMember::id);
    return found == m_Others.end() ? nullptr : &*found;
}

void CPlayerTeamSystem::Rename(const std::string& from, const std::string& to)
{
    for (TeamMember& member : m_Others)
        if (member.name == from) member.name = to;
}

// What the server tells

bool CPlayerTeamSystem::CreateTeam(int team, int captain)
{
    Release();
    if (team == 0) return false;
    m_nTeam = team;
    m_nCaptain = captain;
    return true;
}

bool CPlayerTeamSystem::AddTeamMember(const TeamMember& member)
{
    if (!HasTeam() || member.id < 0 || FindPlayerByID(member.id) || FindPlayerByName(member.name)) return false;
    m_Others.push_back(member);
    return true;
}

void CPlayerTeamSystem::RemoveSingleMember(int id)
{
    if (IsHero(id)) return Release();
    const auto member = FindPlayerByID(id);
    if (!member) return;
    Notice(kLeft, PlainText(member->name));
    std::erase_if(m_Others, [id](const auto& other) { return other.id == id; });
}

void CPlayerTeamSystem::GetServerResponseKickMember(int id)
{
    const auto member = FindPlayerByID(id);
    if (!member) return stage::Log::line("nobody in the team has the id %d", id);
    Notice(kKicked, PlainText(member->name));
    RemoveSingleMember(id);
}

void CPlayerTeamSystem::GetServerResponseCaption(int id)
{
    if (!HasTeam()) return;
    m_nCaptain = id;
    if (const auto captain = FindPlayerByID(id))
        Notice(kNewCaptain, PlainText(captain->name));
    else
        stage::Log::line("Get Server Response Caption ID Error");
}

// What the player wants

bool CPlayerTeamSystem::IsCaptain() const
{
    if (!GetHero()) return false;
    const bool captain = HasTeam() && IsHero(m_nCaptain);
    if (!captain) Notice(kNotCaptain);
    return captain;
}

void CPlayerTeamSystem::SetCaption(int id)
{
    if (IsCaptain()) ModFriend()->Request_SetCaption(id);
}

void CPlayerTeamSystem::KickMember(int id)
{
    if (IsCaptain()) ModFriend()->Request_KickMember(id);
}

void CPlayerTeamSystem::DestoryTeam()
{
    if (HasTeam() && IsCaptain()) Ask(kDisband);
}

void CPlayerTeamSystem::LeaveTeam() { Ask(kLeave); }
