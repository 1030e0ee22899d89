#include "Escort.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Quest/EscortRefresh.h"
#include "Game/Object/Quest/QuestAward.h"

static constexpr int kValue = 2, kLabel = 3, kAward = 7, kBelle = 14; // colours

std::string EscortAwardText(const EscortAward& award)
{
    const bool experience = award.kind == AWARD_Exp || award.kind == AWARD_ExpToo;
    const bool money = award.kind == AWARD_Money || award.kind == AWARD_MoneyToo;
    if (!experience && !money) return "";
    return Coloured(kAward, experience ? "经验: " : "金钱: ") + Coloured(kValue, "X" + tostring(award.amount));
}

void EscortRefresh::OnResult(int told)
{
    result = told;
    if (told != Refused) return;
    isOnHerWay.End();
    Notice(NOTICE_NoEscort);
}

void StartEscort(const std::string& title, const std::string& belle, const std::vector<EscortAward>& awards,
                 int seconds, const CQuestObj::SWay& way)
{
    const auto* scene = Row<_DBC_SCENE_CITY>(way.scene);
    const std::string place = scene ? std::string(scene->name) : "";
    std::string text =
        Coloured(kLabel, "目的地:") + Coloured(kValue, place + "--" + way.name) + "\\n" + Coloured(kLabel, "护送奖励:");
    for (const EscortAward& award : awards)
        if (const std::string line = EscortAwardText(award); !line.empty()) text += "\\n" + line;
    const std::string name = Coloured(kValue, title) + Coloured(kBelle, "(" + belle + ")");
    Countdown left;
    left.Start(seconds);
    auto& activity = RoleData<LimitedActivity>();
    const bool isKnown = activity.IsEscort() && activity.name == name && activity.text == text;
    activity = {name, text, left, way};
    if (!isKnown) CQuestObj::Quest_MoveTo(way);
}
