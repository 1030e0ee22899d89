/*
 * Holds a command while it waits or runs, and lets a later stop shorten its route or move its end.
 */
#include "ObjectCommand.h"

bool CObjectCommand_Logic::IsLogic(COMMAND id)
{
    return id == COMMAND_Death || (id >= COMMAND_Action && id <= COMMAND_Ability) || id == COMMAND_Attack ||
           id == COMMAND_Sit;
}

CObjectCommand_Logic::CObjectCommand_Logic(const SCommand_Object& request) : SCommand_Object(request)
{
    if (id == COMMAND_MagicCharge) end = uint32_t(time);
    if (id == COMMAND_Ability) end = UINT32_MAX; // until a stop says when
}

bool CObjectCommand_Logic::Modify(const SCommand_Object& stop)
{
    const uint32_t total = uint32_t(time), at = uint32_t(stop.time);
    switch (id) {
    case COMMAND_Move:
        if (stop.id != COMMAND_StopMove || stop.lastPoint < 0) return false;
        // With lastPoint 2, a route of five points keeps three, and the third becomes the place of
        // the stop. A lastPoint beyond the route changes nothing.
        if (size_t(stop.lastPoint) < route.size()) {
            route.resize(size_t(stop.lastPoint) + 1);
            route.back() = {stop.at.x, stop.at.y};
        }
        return true;
    case COMMAND_Ability:
        if (stop.id != COMMAND_StopAction) return false;
        end = std::min(end, at);
        return true;
    case COMMAND_MagicCharge:
        if (stop.id != COMMAND_StopAction) return false;
        // A charge counts down: of 2000 ms, a stop at 500 leaves 1500 as the end, and one at 2000
        // or later leaves 0.
        end = std::min(end, at < total ? total - at : 0);
        return true;
    case COMMAND_MagicChannel:
        if (stop.id != COMMAND_StopAction) return false;
        // A channel's end begins at 0, so a stop can only move it later.
        end = std::max(end, at);
        return true;
    default:
        return true;
    }
}

bool CObjectCommand_Logic::ModifyTargetPos(int points, std::span<const WORLD_POS> nodes)
{
    // For 0 points this wraps to a huge number, but the next line returns before it is used.
    const size_t last = size_t(points) - 1;
    if (points <= 0 || last >= route.size() || last >= nodes.size()) return false;
    route.resize(size_t(points));
    route[last] = nodes[last];
    return true;
}

fVector2 CObjectCommand_Logic::GetLastPointEx() const
{
    return route.empty() ? fVector2() : fVector2{route.back().x, route.back().y};
}
