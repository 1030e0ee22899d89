#include "ChatCommands.h"

#include "ClientNet/Source/ModuleMgr.h"
#include "Engine/Base/ExcuteTime.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/HpBar.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"

namespace {

void TestHp()
{
    constexpr int kTimes = 10'000;
    CBloodProcess* bar = GetHero() ? GetHero()->GetBloodProcess() : nullptr;
    for (int hp = 0; bar && hp < kTimes; ++hp) bar->SetHpNumber(tostring(hp) + "/100");
}

void TestMoney()
{
    StringMap values{{"money", "1"}};
    CPlatformHelper::sharedHelper()->getParam("pay", values);
    CPlatformHelper::sharedHelper()->call("pay", values);
}

struct Command {
    std::string_view word;
    void (*run)(std::string_view value) = nullptr;
    size_t value = 0; // where it begins in the line
};

// The first one that a line holds counts.
constexpr Command kCommands[] = {
    {"@simplestack", [](std::string_view on) { ExcuteTime::SetSimpleStack(!on.empty()); }, 12},
    {"@delaytime", [](std::string_view time) { ExcuteTime::SetdelayTime(ToInt(time)); }, 10},
    {"@textinfo", [](std::string_view) { TextureCache()->list(); }},
    {"@setlimitmemory", [](std::string_view limit) { CMyTextureCache::s_nMemoryLimit = ToInt(limit); }, 15},
    {"@setmemorywarning", [](std::string_view) { SpriteBatchProcess()->SetMemoryWarning(true); }},
    {"@msgcount", [](std::string_view) { SendMsgTips(1, tostring(BaseModuleMgr()->GetFlagMsgCount())); }},
    {"@printlog", [](std::string_view on) { ExcuteTime::SetPrintLog(!on.empty()); }, 9},
    {"@olog", [](std::string_view) { stage::Log::ordinary(true); }},
    {"@clog", [](std::string_view) { stage::Log::ordinary(false); }},
    {"@testhp", [](std::string_view) { TestHp(); }},
    {"@closenoobflag", [](std::string_view) { NGuideMgr()->m_CloseNoobFlag = true; }},
    {"@showfps", [](std::string_view) { stage::Loop::statistics(true); }},
    {"@hidefps", [](std::string_view) { stage::Loop::statistics(false); }},
    {"@showhurt", [](std::string_view) { RoleData<HudData>().reportsDamage = true; }},
    {"@testmoney", [](std::string_view) { TestMoney(); }},
};

} // namespace

bool OnGMCmd(std::string_view text)
{
    const auto* command =
        std::ranges::find_if(kCommands, [&](const Command& known) { return text.find(known.word) != text.npos; });
    if (command == std::end(kCommands)) return false;
    command->run(text.substr(std::min(command->value, text.size())));
    return true;
}
