#include "GMState.h"

#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr CHANNEL kOrders{1}, kMoreOrders{4}; // the server takes some on the one, some on the other
constexpr const char *kHero = "ScrollView1", *kWorld = "ScrollView2", *kRow = "ScrollView3";

constexpr const char* kMonsters[] = {
    "毒僵尸",   "钉耙猫妖", "大鹏雕",       "巨大蠕虫",   "野蛮战士",     "武僧丧尸",     "丧尸",
    "黑暗恶蛆", "噬魂血魔", "吞天巨人",     "蛮荒流放者", "森林雪怪",     "混世魔王",     "雷鸣老妖",
    "蛮荒古魔", "冥轮王蛇", "祖玛教皇",     "万魔之魔",   "黑龙教主",     "铁刺甲鳄",     "剧毒蜘蛛",
    "黄泉领主", "炼狱暴君", "水域青蟹将军", "霓裳公主",   "水域魔鱼将军", "金刚伏魔圣战", "新月狐蛇",
    "减速图腾", "屠龙魔王", "狼",           "头狼",       "狼王",
};

bool Say(std::string_view order, CHANNEL channel = kOrders)
{
    return ModChat()->Request_SendChatMsg(channel, std::string(order)) > 0;
}

// What shows no effect at once.
bool SayAndTell(std::string_view order)
{
    if (!Say(order, kMoreOrders)) return false;
    ShowClientNotice("指令已发出");
    return true;
}

} // namespace

void CGMState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CGMState::OnShow},
        {UIEvent::ChangeSpeed, &CGMState::OnSpeed},
        {{kHero, "Button_AddExp1W"}, UI_CLICK, &CGMState::OnOrder, "@AddExp 100000"},
        {{kHero, "Button_AddExp10W"}, UI_CLICK, &CGMState::OnOrder, "@AddExp 1000000"},
        {{kHero, "Button_AddExp100W"}, UI_CLICK, &CGMState::OnOrder, "@AddExp 10000000"},
        {{kHero, "Button_LvUp1"}, UI_CLICK, &CGMState::OnLvUp, 1},
        {{kHero, "Button_LvUp10"}, UI_CLICK, &CGMState::OnLvUp, 10},
        {{kHero, "Button_WuDi"}, UI_CLICK, &CGMState::OnOrder, "@setgod"},
        {{kHero, "Button_GaoFuShuai"}, UI_CLICK, &CGMState::OnOrder, "@GaoFuShuai"},
        {{kHero, "Button_ClearBag"}, UI_CLICK, &CGMState::OnOrder, "@ClearBag"},
        {{kWorld, "Button_AddCoin100W"}, UI_CLICK, &CGMState::OnOrder, "@AddMoney 1 1000000"},
        {{kWorld, "Button_AddCoin1000W"}, UI_CLICK, &CGMState::OnOrder, "@AddMoney 1 10000000"},
        {{kWorld, "Button_AddYuanBao100W"}, UI_CLICK, &CGMState::OnOrder, "@AddMoney 3 1000000"},
        {{kWorld, "Button_AddYuanBao1000W"}, UI_CLICK, &CGMState::OnOrder, "@AddMoney 3 10000000"},
        {{kWorld, "Button_AddStorePoint100W"}, UI_CLICK, &CGMState::OnOrder, "@AddMoney 4 1000000"},
        {{kWorld, "Button_Honour100W"}, UI_CLICK, &CGMState::OnOrder, "@AddMoney 5 1000000"},
        {{kWorld, "Button_MobMonster"}, UI_CLICK, &CGMState::OnMobMonster},
        {{kWorld, "Button_AddHour"}, UI_CLICK, &CGMState::OnChangeTime, "@addhour 1"},
        {{kWorld, "Button_AddMinute"}, UI_CLICK, &CGMState::OnChangeTime, "@addmin 1"},
        {{kWorld, "Button_Time2354"}, UI_CLICK, &CGMState::OnTimeToday, " 23 54 58"},
        {{kWorld, "Button_Time2359"}, UI_CLICK, &CGMState::OnTimeToday, " 23 59 58"},
        {{kRow, "AcceptQuest", "ButtonAcceptQuest"}, UI_CLICK, &CGMState::OnRow, "AcceptQuest", "@acceptquest"},
        {{kRow, "CompleteQuest", "ButtonCompleteQuest"}, UI_CLICK, &CGMState::OnRow, "CompleteQuest", "@tofinishquest"},
        {{kRow, "CommitQuest", "ButtonCompleteQuest"}, UI_CLICK, &CGMState::OnRow, "CommitQuest", "@tofinishquest"},
        {{kRow, "DeleteQuest", "ButtonDeleteQuest"}, UI_CLICK, &CGMState::OnRow, "DeleteQuest", "@deletequest"},
        {{kRow, "Move", "ButtonCommitQuest"}, UI_CLICK, &CGMState::OnRow, "Move", "@Move"},
        {{kRow, "Additem", "Button_Additem"}, UI_CLICK, &CGMState::OnGMAddItem},
        {"ServerTime", UI_CLICK, &CGMState::OnSetServerTime},
    });
}

void CGMState::OnShow()
{
    Say("@setgmlevel 5", kMoreOrders);
    if (const CObject_PlayerMySelf* hero = GetHero()) OnSpeed(ClinetToServerSpeed(hero->GetSpeed()));
}

void CGMState::OnSpeed(int speed)
{
    for (const char* line : {"Speed10", "Speed100"}) Ctrl(kHero, line, "SpeedValue").Caption(speed);
}

void CGMState::OnOrder(std::string_view order) { Say(order); }

void CGMState::OnLvUp(int levels)
{
    if (const CObject_PlayerMySelf* hero = GetHero()) Say("@Level " + tostring(int64_t(hero->GetLevel()) + levels));
}

void CGMState::OnMobMonster()
{
    for (const char* monster : kMonsters) Say("@mob " + std::string(monster) + " 1 0");
}

void CGMState::OnRow(const char* row, std::string_view order)
{
    Say(std::string(order) + " " + Ctrl(kRow, row, "QuestID").Caption());
}

void CGMState::OnGMAddItem() { SayAndTell("@additem " + Ctrl(kRow, "Additem", "QuestID").Caption()); }

void CGMState::OnChangeTime(std::string_view order)
{
    if (SayAndTell(order)) ModTown()->Request_SysServerTime();
}

void CGMState::OnTimeToday(const char* time)
{
    const CServerTime now = ServerNow();
    OnChangeTime("@time " + tostring(now.year) + " " + tostring(now.month) + " " + tostring(now.day) + time);
}

void CGMState::OnSetServerTime() { Say("@time " + Ctrl("time").Caption()); }
