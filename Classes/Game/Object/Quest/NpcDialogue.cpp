#include "NpcDialogue.h"

#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

CObject_PlayerNPC* GetTalkNpc()
{
    const CObjectManager* objects = CObjectManager::GetMe();
    return objects ? objects->FindServerObject<CObject_PlayerNPC>(RoleData<NpcDialogue>().npc) : nullptr;
}

static bool Fights() { return RoleData<HudData>().fightsByHimself || (GetHero() && GetHero()->IsAutoAttack()); }

void NpcQuestions::Ask(int64_t npc, const std::string& answer)
{
    waiting.push_back({npc, answer, GetMSTime(), GetHero() ? GetHero()->Turns() : 0, Fights()});
}

// A second tap on the same NPC asks nothing else. Where the server answers no checks, nobody can tell whose words come.
bool NpcQuestions::TakeAnswer()
{
    if (Unheard().Heard() == 0) waiting.clear();
    if (waiting.empty()) return true; // nobody has asked for it
    const SQuestion answered = std::move(waiting.front());
    waiting.pop_front();
    const SQuestion& last = waiting.empty() ? answered : waiting.back();
    const bool isSame = last.npc == answered.npc && last.answer == answered.answer;
    return isSame && GetHero() && GetHero()->Turns() == last.turns && (last.fights || !Fights());
}

void NpcQuestions::OnChecked(int64_t sent)
{
    std::erase_if(waiting, [sent](const SQuestion& question) { return question.at <= sent; });
}

bool NeedsArrow()
{
    constexpr int mostLevel = 5;
    return MySelf().circle <= 0 && MySelf().level <= mostLevel;
}
