#include "Game/Object/Quest/QuestObj.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"

namespace {

using Quests = std::list<CQuestObj>;
using Target = CQuestObj::_Target;

Quests& Held() { return RoleData<CQuestObj::SLists>().held; }
Quests& Acceptable() { return RoleData<CQuestObj::SLists>().acceptable; }

template <class Value> CQuestObj* First(Quests& quests, Value CQuestObj::* member, Value value)
{
    const auto found = std::ranges::find(quests, value, member);
    return found == quests.end() ? nullptr : &*found;
}

bool MeansMonster(int kind)
{
    constexpr int others[] = {Target::Collect, Target::Meet,  Target::ReachLevel, Target::HuntLevel, Target::DoQuests,
                              Target::Gather,  Target::Forge, Target::Tower,      Target::Ride};
    return !std::ranges::count(others, kind);
}

} // namespace

CQuestObj* CQuestObj::GetQuest(int id) { return First(Held(), &CQuestObj::m_nID, id); }
CQuestObj* CQuestObj::GetCanAcceptQuest(int id) { return First(Acceptable(), &CQuestObj::m_nID, id); }
CQuestObj* CQuestObj::GetCanAcceptQuestByType(int type) { return First(Acceptable(), &CQuestObj::m_nType, type); }

CQuestObj* CQuestObj::Find(int id)
{
    CQuestObj* held = GetQuest(id);
    return held ? held : GetCanAcceptQuest(id);
}

CQuestObj* CQuestObj::GetQuestByType(int type)
{
    CQuestObj* first = nullptr;
    for (CQuestObj& quest : Held())
        if (quest.m_nType == type && (!first || quest.m_nID < first->m_nID)) first = &quest;
    return first;
}

int CQuestObj::CanFinishQuestID()
{
    const auto done = std::ranges::find_if(Held(), &CQuestObj::CanFinish);
    return done == Held().end() ? -1 : done->m_nID;
}

void CQuestObj::Changed() { Announce(UIEvent::UpdateQuestInfo); }

bool CQuestObj::IsFreeUseFlyTo() const
{
    constexpr int never[] = {41, 332, 828};
    return m_bFreeFly && !std::ranges::count(never, m_nID);
}

int CQuestObj::GetHuntedMonster()
{
    const CQuestObj* quest = GetMainQuest();
    return quest && !quest->CanFinish() && quest->m_Target.kind == Target::Hunt ? quest->m_Target.id : -1;
}

bool CQuestObj::IsMainQuestRelateObj(int monster, const std::string& npc)
{
    return std::ranges::any_of(Held(), [&](const CQuestObj& quest) {
        if (quest.m_nType != Main) return false;
        if (quest.CanFinish()) return !npc.empty() && npc == quest.m_Finisher.name;
        return MeansMonster(quest.m_Target.kind) && monster == quest.m_Target.id;
    });
}
