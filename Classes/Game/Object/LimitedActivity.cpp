#include "LimitedActivity.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Game/Object/ActivityBoard.h"
#include "Game/Object/EscortData.h"
#include "Game/Object/Guild/GuildEscort.h"

namespace {

constexpr int kValue = 2, kLabel = 3, kAward = 7, kBelle = 14; // colours

std::string TextOf(const ActivityBoard& board)
{
    std::string text;
    for (size_t i = 0; i < board.titles.size(); ++i) {
        const std::string count = i < board.progress.size() ? tostring(board.progress[i]) : "";
        text += Coloured(kLabel, board.titles[i] + ":") + Coloured(kValue, count) + "\\n";
    }
    return text + Coloured(kLabel, board.tips);
}

std::string AwardLine(int kind, int amount)
{
    const std::string award = EscortAwardText(kind, amount);
    return award.empty() ? "" : "\\n" + award;
}

std::string EscortText(const CQuestObj::SWay& way)
{
    const auto* scene = Row<_DBC_SCENE_CITY>(way.scene);
    return Coloured(kLabel, "目的地:") + Coloured(kValue, (scene ? std::string(scene->name) : "") + "--" + way.name) +
           "\\n" + Coloured(kLabel, "护送奖励:");
}

std::string EscortName(const std::string& title, const std::string& belle)
{
    return Coloured(kValue, title) + Coloured(kBelle, "(" + belle + ")");
}

} // namespace

std::string EscortAwardText(int kind, int amount)
{
    const bool experience = kind == 2 || kind == 20, money = kind == 5 || kind == 6;
    if (!experience && !money) return "";
    return Coloured(kAward, experience ? "经验: " : "金钱: ") + Coloured(kValue, "X" + tostring(amount));
}

LimitedActivity CurrentActivity()
{
    const EscortData& own = RoleData<EscortData>();
    if (own.running && own.running->time.Left() > 0) {
        const Escort& escort = *own.running;
        std::string text = EscortText(escort.way);
        for (const EscortAward& award : escort.awards) text += AwardLine(award.type, award.amount);
        return {EscortName(escort.title, escort.belle), text, escort.time.Left(), escort.way};
    }
    const GuildEscort& guild = RoleData<GuildEscort>();
    if (!guild.activity.empty() && guild.left.Left() > 0) {
        const FactionEscortBelle& belle = guild.belle;
        const CQuestObj::SWay way{belle.scene, guild.tile, belle.npc};
        std::string text = EscortText(way);
        for (const FactionDartAward& award : belle.awards) text += AwardLine(award.kind, award.amount);
        return {EscortName(guild.activity, belle.princess), text, guild.left.Left(), way};
    }
    const ActivityBoard& board = RoleData<ActivityBoard>();
    if (board.shown && board.left.Left() > 0) return {board.name, TextOf(board), board.left.Left(), {}};
    return {};
}

void EndActivity()
{
    RoleData<ActivityBoard>().shown = false;
    RoleData<GuildEscort>().left = {};
    if (auto& escort = RoleData<EscortData>().running) escort->time = {};
}
