#include "RideText.h"

#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Ride.h"

namespace {

constexpr int kStepValue = 41, kLentValue = 20, kFlyValue = 7; // colours
using Gains = std::map<int, float>;                            // by attribute

// Of all lent rides that are in use.
Gains LentGains()
{
    Gains gains;
    for (const auto& [id, ride] : RoleData<CRideMgr>().All()) {
        const _DBC_RIDE* row = ride.state == CObject_Pet::Active ? ride.GetTemplate() : nullptr;
        if (!row) continue;
        for (const auto& [attribute, value] : row->gives)
            if (attribute > 0) gains[int(attribute)] += value;
    }
    return gains;
}

std::string StepText(int level, const Gains& lent)
{
    const auto* row = GetRideInfo(level);
    std::string text;
    if (!row) return text;
    for (const auto& gives : row->gives) {
        if (gives.attribute < 1) continue;
        const AttribText line = GetAttribName(gives.attribute, gives.value);
        text += line.name + Coloured(kStepValue, line.value);
        if (const auto more = lent.find(gives.attribute); more != lent.end())
            text += " " + Coloured(kLentValue, GetAttribName(more->first, more->second).value);
        text += "\\n";
    }
    return text;
}

} // namespace

std::string RideStepText(int level) { return StepText(level, {}); }

std::string OwnRideStepText(int level)
{
    constexpr int kOfLentAlone = 45; // no step gives it
    const Gains lent = LentGains();
    const CObject_PlayerMySelf* hero = GetHero();
    std::string text = StepText(level, hero && Row<_DBC_RIDE>(hero->m_Attrib.nTimeRideID) ? lent : Gains());
    if (const auto alone = lent.find(kOfLentAlone); alone != lent.end()) {
        const AttribText line = GetAttribName(alone->first, alone->second);
        text += Coloured(kLentValue, line.name + line.value);
    }
    return text;
}

std::string RideFlyText(int exp)
{
    std::string text;
    for (const auto& row : Rows<_DBC_RIDE_FLYATTR>()) {
        if (exp < row.least || exp > row.most) continue;
        for (const auto& [attribute, value] : row.gives) {
            if (attribute <= 0) continue;
            const AttribText line = GetAttribName(int(attribute), value);
            text += line.name + Coloured(kFlyValue, line.value) + "\\n";
        }
    }
    return text;
}

std::string LentRideText(const _DBC_RIDE& ride)
{
    std::string text;
    for (const auto& [attribute, value] : ride.gives) {
        if (attribute <= 0) continue;
        const AttribText line = GetAttribName(int(attribute), value);
        text += line.name + line.value + "\\n";
    }
    return Coloured(kLentValue, text);
}

std::string LentStateText(const CObject_Pet& ride)
{
    constexpr int kForEver = 9999;
    if (ride.state == CObject_Pet::Inactive) return "{001未激活}";
    if (ride.state != CObject_Pet::Active) return "{007可激活}";
    if (ride.year == kForEver) return "{020已激活}\\n{007到期时间:永久}";
    return FormatClientString("{020已激活}\\n{007到期时间：}\\n{020%d年%d月%d日\\n%d时%d分%d秒}",
                              {ride.year, ride.month, ride.day, ride.hour, ride.minute, ride.second});
}
