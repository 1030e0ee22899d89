#include "NpcDialogue.h"

#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

CObject_PlayerNPC* GetTalkNpc()
{
    const CObjectManager* objects = CObjectManager::GetMe();
    return objects ? objects->FindServerObject<CObject_PlayerNPC>(RoleData<NpcDialogue>().npc) : nullptr;
}

bool FightsOrDeals()
{
    return RoleData<HudData>().fightsByHimself || (GetHero() && GetHero()->IsAutoAttack()) || IsDealing();
}

void NpcQuestions::Ask(int64_t npc, const std::string& answer)
{
    waiting.push_back({npc, answer, GetMSTime(), GetHero() ? GetHero()->Turns() : 0, FightsOrDeals()});
}

// A second tap on the same NPC asks nothing else, and once he has his words, its own would only come over them. Where
// the server answers no checks, nobody can tell whose words come.
bool NpcQuestions::TakeAnswer()
{
    if (Unheard().Heard() == 0) waiting.clear();
    if (waiting.empty()) return true; // nobody has asked for it
    const SQuestion answered = std::move(waiting.front());
    waiting.pop_front();
    if (waiting.empty()) ShowWaiting(false);
    const SQuestion& last = waiting.empty() ? answered : waiting.back();
    const bool isSame = last.npc == answered.npc && last.answer == answered.answer;
    const bool isWanted = !answered.isOver && isSame && GetHero() && GetHero()->Turns() == last.turns;
    if (!isWanted || (!last.isBusy && FightsOrDeals())) return false;
    for (SQuestion& question : waiting) question.isOver = true;
    return true;
}

void NpcQuestions::OnChecked(int64_t sent)
{
    const auto isOver = [sent](const SQuestion& question) { return question.at <= sent; };
    if (std::erase_if(waiting, isOver) > 0 && waiting.empty()) ShowWaiting(false);
}

void NpcDialogue::OnLost()
{
    const auto& waiting = RoleData<NpcQuestions>().waiting;
    if (waiting.empty() || waiting.back().isOver) return;
    const std::string& answer = waiting.back().answer;
    lost = answer == "main" || answer.starts_with("ShowQuestTalk") ? waiting.back().npc : -1;
    turns = waiting.back().turns;
}

const CObject_PlayerNPC* NpcDialogue::OnBack()
{
    const int64_t speaker = std::exchange(lost, -1);
    if (speaker < 0 || GetHero()->Turns() != turns) return nullptr;
    return CObjectManager::GetMe()->FindServerObject<CObject_PlayerNPC>(speaker);
}

bool NeedsArrow()
{
    constexpr int mostLevel = 5;
    return MySelf().circle <= 0 && MySelf().level <= mostLevel;
}
