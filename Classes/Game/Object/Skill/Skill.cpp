#include "Skill.h"

#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/Surface.h"
#include "Stage/Log.h"

namespace {

int Upgrade(Int _DBC_SKILL_UPGRADE::* column, int level, const char* asked)
{
    constexpr const char* complaint = "ERROR: read DBC_SKILL_UPGRADE failed when %s: NULL == %s";
    const auto* row = Row<_DBC_SKILL_UPGRADE>(level);
    if (row) return row->*column;
    const bool loaded = !std::ranges::empty(Rows<_DBC_SKILL_UPGRADE>());
    stage::Log::line(complaint, asked, loaded ? "pSkillExp" : "s_pSkillUpgradeDBC");
    return -1;
}

} // namespace

void CObject_Skill::SetLevel(int level)
{
    m_nLevel = uint8_t(level);
    if (m_Owner.IsMySelf()) Announce(WND_SkillState, UIEvent::SKILLINFOUPGRADE);
}

const _DBC_SKILL* CObject_Skill::GetTemplate() const { return Row<_DBC_SKILL>(m_nID); }
const _DBC_SKILL_LEVEL* CObject_Skill::GetSkillLevelInfo() const { return ::GetSkillLevelInfo(m_nID, m_nLevel); }

int CObject_Skill::GetDistance() const
{
    const auto* row = GetSkillLevelInfo();
    return row ? int(row->distance) : 0;
}

int CObject_Skill::GetCD() const { return ::GetSkillCD(GetTemplate(), GetSkillLevelInfo()); }

int CObject_Skill::GetSkillIcon() const
{
    const auto* row = GetSkillLevelInfo();
    return row ? int(row->icon) : -1;
}

int CObject_Skill::GetMaxExp() const
{
    const auto* next = ::GetSkillLevelInfo(m_nID, m_nLevel + 1);
    return next ? int(next->experience) : 0;
}

int CObject_Skill::GetMaxLevel() const
{
    return Upgrade(&_DBC_SKILL_UPGRADE::level, int(Rows<_DBC_SKILL_UPGRADE>().size()), "GetMaxLevel");
}
int CObject_Skill::GetUpgradeExp() const { return Upgrade(&_DBC_SKILL_UPGRADE::experience, m_nLevel, "GetUpgradeExp"); }
int CObject_Skill::GetCostExp() const { return Upgrade(&_DBC_SKILL_UPGRADE::cost, m_nLevel, "GetCostExp"); }
int CObject_Skill::GetRate() const { return Upgrade(&_DBC_SKILL_UPGRADE::rate, m_nLevel, "GetRate"); }

CObject_Skill::USE CObject_Skill::IsCanUseSkill(bool show) const
{
    const int64_t now = GetMSTime();
    const bool own = m_Owner.IsMySelf();
    const USE use = ::IsCanUseSkill({.skill = GetTemplate(),
                                     .level = GetSkillLevelInfo(),
                                     .sinceLast = now - m_nLastUseTime,
                                     .sinceAny = now - m_nLastCommonUseTime,
                                     .caster = SSkillUse::Caster{m_Owner.GetMp(), m_Owner.GetState(),
                                                                 !own || GetHero()->m_Attrib.Anger().IsFull()}});
    if (show && use == NoMp) SendMsgTips(TIP_Floating, "您的魔法不足，不能使用技能");
    if (show && use == Forbidden && m_Owner.HasState(STATE_Stall)) SendMsgTips(TIP_Floating, "摆摊状态不能使用技能");
    return use;
}

void CObject_Skill::SetLastUseTime(int64_t time, bool isAnswered)
{
    m_nLastUseTime = m_nLastCommonUseTime = time;
    m_bAnswered = isAnswered;
}

void CObject_Skill::OnLost()
{
    if (!m_bAnswered) SetLastUseTime(GetMSTime() - GetCD());
}

void CObject_Skill::UseSkill(int64_t target)
{
    const auto* level = GetSkillLevelInfo();
    if (!level || m_Owner.IsOnRideStatus()) return;
    if (const auto* goal = CObjectManager::GetMe()->FindServerObject<CObject_PlayerNPC>(target)) {
        if (goal->IsDie()) return;
        Face(*goal);
    }
    DrawAction(*level);
    ShowEffect(level->effect, target);
}

void CObject_Skill::Face(const CObject_PlayerNPC& target) const
{
    const fVector3 from = m_Owner.GetPosition(), to = target.GetPosition();
    if (from.x == to.x && from.y == to.y) return;
    const int direction = GetFaceDirQuadrant(ZRU_GetYAngle({from.x, from.y}, {to.x, to.y}));
    if (direction >= 0) m_Owner.SetDirINT(direction);
}

void CObject_Skill::DrawAction(const _DBC_SKILL_LEVEL& level) const
{
    const NPC_TYPE type = m_Owner.GetNpcType();
    const bool casts = (IsPerson(type) || type == NPC_ItemBox) && level.action != 0;
    if (casts && level.action != 1 && level.action != 2) return;
    const auto over = [caster = m_Owner.GetID()] {
        if (auto* who = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(caster)) who->SetBreakAttack(true);
    };
    m_Owner.UpdateBody({.action = casts ? ACTION_Magic : ACTION_Attack, .whenOver = over, .anew = true});
    m_Owner.SetBreakAttack(false);
    m_Owner.PlaceAgain();
}

// Of plain attacks only a warrior's, with his weapon in hand.
void CObject_Skill::ShowEffect(int effect, int64_t target) const
{
    const bool strikes = IsPerson(m_Owner.GetNpcType()) && m_Owner.GetJob() == JOB_Warrior && m_Owner.IsWeapon();
    const auto* row = effect >= 1 ? Row<_DBC_EFFECT>(effect) : nullptr;
    if (row && (m_nID != 0 || strikes))
        m_Owner.GetSurfaceMgr().AddEffect({.type = row->surface, .effect = row->id, .target = target});
}

CSkillManager::CSkillManager(CObject_PlayerNPC& owner) : m_Owner(owner) {}
CSkillManager::~CSkillManager() = default;

CObject_Skill* CSkillManager::GetSkillByID(int id) const
{
    const auto found = m_Skills.find(id);
    return found == m_Skills.end() ? nullptr : found->second.get();
}

CObject_Skill* CSkillManager::NewSkill(int id)
{
    if (!Row<_DBC_SKILL>(id)) {
        stage::Log::line("pSkillActor failed！");
        return nullptr;
    }
    auto& skill = m_Skills[id];
    skill = std::make_unique<CObject_Skill>(m_Owner, id);
    return skill.get();
}

// After a lost line the server tells of all again: what cools down goes on doing so.
CObject_Skill* CSkillManager::AddSkill(int id, int exp, int level)
{
    CObject_Skill* known = GetSkillByID(id);
    CObject_Skill* skill = known ? known : NewSkill(id);
    if (!skill) return nullptr;
    skill->SetSkillExp(exp);
    skill->SetLevel(level);
    if (IsUltimateSkill(id)) RetainSkillTexture(id, 1);
    return skill;
}

CObject_Skill* CSkillManager::GetOrCreateSkill(int id, int level)
{
    CObject_Skill* skill = GetSkillByID(id);
    if (skill || !GetHero() || m_Owner.IsMySelf()) return skill;
    skill = NewSkill(id);
    if (skill && id != 0) skill->SetLevel(level);
    return skill;
}

void CSkillManager::DeleteSkill(int id) { m_Skills.erase(id); }

void CSkillManager::UseSkill(int id, int64_t target)
{
    if (CObject_Skill* skill = GetSkillByID(id)) skill->UseSkill(target);
}
