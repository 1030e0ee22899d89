#include "NpcTalkState.h"

#include "ClientNet/Source/Requests.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag/ExpCard.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Settings/CharacterLock.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

// Answers for which the client has a window.
constexpr struct {
    std::string_view function;
    void (*open)();
} kWindows[] = {
    {"ShowStorageWin",
     [] {
         if (MakePlaceFor(WND_WarehouseState)) EventManager()->SetGameEvent(REQUEST_OpenWarehouse);
     }},
    {"OnAddPwd", [] { Open(WND_BanRoleState, CharacterLock::SetPassword); }},
    {"OnDelPwd", [] { Open(WND_BanRoleState, CharacterLock::Remove); }},
    {"ReqEquipBreak", [] { Open(WND_MagicGeneralState, 2); }},
    {"@showItemRecoverWin", [] { Open(WND_MagicGeneralState, 1); }},
    {"OnCreateGuildOp", [] { Open(WND_FactionCreateState); }},
};

// Experience cards are offered before a dungeon that he can still enter today.

bool IsLevelEnough(int scene)
{
    const auto mayEnter = [scene](const _DBC_FU_BEN_CLIENT& row) {
        return row.scene == scene && row.level <= MySelf().level;
    };
    return MySelf().circle >= 1 || std::ranges::any_of(Rows<_DBC_FU_BEN_CLIENT>(), mayEnter);
}

bool IsUseExpCard(int npc)
{
    const auto* row = Row<_DBC_FB_NOT_USE_EXP_CARD>(npc);
    return Tables::Of<_DBC_FB_NOT_USE_EXP_CARD>() && (!row || row->npc <= 0);
}

// "龙穴(1/3)"
bool IsLeftToday(std::string_view label)
{
    const std::string times(label.substr(std::min(label.rfind('('), label.size())));
    int entered = 0, most = 0;
    std::sscanf(times.c_str(), "(%d/%d", &entered, &most);
    return entered < most && times.find(')') != times.npos;
}

int CardFor(const std::string& function, std::string_view label)
{
    const int scene = ToInt(std::string_view(function).substr(function.find(',') + 1));
    return IsLevelEnough(scene) && IsLeftToday(label) ? OfferedExpCard() : 0;
}

void OnNpcTalk(const CObject_PlayerNPC& npc, const std::string& function, std::string_view label, BOX box)
{
    const int card = CardFor(function, label);
    if (card > 0 && !IsNoShowAgain(box))
        Ask(box, {CObject_Item::GetItemName(card)}, {card, npc.GetServerID(), function});
    else
        ModPlayer()->RequestNPCTalk(npc.GetServerID(), function);
}

void Answer(const CObject_PlayerNPC& npc, const NpcTalk::Option& option)
{
    constexpr std::string_view entersDungeon = "readyEnterFB", finishesAtOnce = "ImmediatelyFinOp";
    constexpr BOX beforeEntering{20139}, beforeFinishing{20141};
    const auto& [leadsOn, label, function] = option;
    if (function.find(entersDungeon) != function.npos && IsUseExpCard(npc.GetTemplateID()))
        return OnNpcTalk(npc, function, label, beforeEntering);
    if (function.find(finishesAtOnce) == function.npos)
        return void(ModPlayer()->RequestNPCTalk(npc.GetServerID(), function));
    const auto* entry = RoleData<NpcDialogue>().talk.Find(entersDungeon);
    OnNpcTalk(npc, function, entry ? entry->label : "", beforeFinishing);
}

// What the story's next answer does stands at its end: "ShowQuestTalk,1001,1".
enum STORY { Accepts, HandsIn, GoesOn };
STORY StoryOf(const std::string& function)
{
    const char last = function.back();
    return last == '1' ? HandsIn : last >= '2' && last <= '9' ? GoesOn : Accepts;
}

} // namespace

void CNpcTalkState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CNpcTalkState::Draw},
        {"List_Quests", UI_CLICK, &CNpcTalkState::OnClickQuest},
        {"Button_Continue", UI_CLICK, &CNpcTalkState::OnContinue},
    });
}

bool CNpcTalkState::MustBeRead() const
{
    const auto* next = RoleData<NpcDialogue>().talk.Next();
    return !next || !next->leadsOn;
}

void CNpcTalkState::Draw()
{
    constexpr int kContinue = 5001, kLine = 5005; // pictures; others follow
    Close(WND_NPCTalkSecond);
    const NpcTalk& talk = RoleData<NpcDialogue>().talk;
    Ctrl("Quest_NPCName").Caption(RoleData<NpcDialogue>().name);
    Ctrl("ScrollView_Desc", "Quest_Content").Text(talk.text);
    Ctrl("ScrollView_Desc").ToTop();
    Ctrl("List_Quests").ToTop();
    for (auto [cell, option] : Ctrl("List_Quests").Fill(talk.options, {}, {"pic_Task", 1, 2})) {
        cell.Shows(option.function);
        cell["BTN"].Caption(option.label);
    }

    const auto* next = talk.Next();
    const bool leadsOn = next && next->leadsOn;
    const STORY story = leadsOn ? StoryOf(next->function) : Accepts;
    Ctrl("Button_Continue").Visible(leadsOn);
    Ctrl("Button_Continue", "pic_TaskState").Pic(kContinue + story);
    Ctrl("Quest_ArrowDown").Play(leadsOn && story != GoesOn && NeedsArrow());
    Ctrl("Pic_Line").Pic(kLine + (story == HandsIn));
    const CUIState* bar = story == HandsIn ? UIManager()->GetDialog(WND_TalkBarState) : nullptr;
    if (bar) bar->Ctrl("Quest_ArrowRight").Play(false); // it has led him here
    if (const CObject_PlayerNPC* npc = GetTalkNpc())
        NGuideMgr()->CreateGuide(TRIGGER_Window, WND_NpcTalkState, npc->GetTemplateID());
}

// The next page may come at once, so this one goes first. It is there again if nobody could hear him.
void CNpcTalkState::OnClickQuest(const Tap& tap)
{
    const auto* touched = At(RoleData<NpcDialogue>().talk.options, tap.index);
    if (!touched || !GetHero()) return;
    const NpcTalk::Option option = *touched;
    if (option.function.empty())
        return stage::Log::line("Quest error in %s %s %d\n", "Classes/Engine/UI/UIState/NpcTalkState", "OnClickQuest",
                                96);
    HideForm();
    for (const auto& [function, open] : kWindows)
        if (option.function == function) return open();
    if (option.function == "OnChgPwd") RoleData<CharacterLock>().purpose = CharacterLock::ChangePassword;
    if (const CObject_PlayerNPC* npc = GetTalkNpc()) Answer(*npc, option);
    if (CTapped::IsInVain()) ShowForm();
}

void CNpcTalkState::OnContinue()
{
    const auto* next = RoleData<NpcDialogue>().talk.Next();
    const std::string function = next ? next->function : "";
    HideForm();
    const CObject_PlayerNPC* npc = GetTalkNpc();
    if (function.empty() || !npc) return;
    ModPlayer()->RequestNPCTalk(npc->GetServerID(), function);
    CTapped::IsInVain() ? ShowForm() : ShowWaiting(true);
}
