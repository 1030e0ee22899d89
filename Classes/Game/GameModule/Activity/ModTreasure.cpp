#include "ModTreasure.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Scene.h"
#include "Game/Object/World/PlayerMySelf.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetTreasureInfo, 0, Ignored, "", "%d%d%d%d"},
    {CMD_FindTreasure, 1, Ignored, "%d%d%d", "%d%d%d%d"},
    {CMD_AddTreasure, 2, Ignored, "", "%d%d%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModTreasure, kCmds);

int CModTreasure::Response_GetTreasureInfo() { return Send<CMD_GetTreasureInfo>(); }

int CModTreasure::Response_FindTreasure()
{
    const CObject_PlayerMySelf* hero = GetHero();
    const auto* dungeon = hero ? Row<_DBC_SCENE_COPY>(hero->m_nMapID) : nullptr;
    if (!dungeon) return -1;
    return Send<CMD_FindTreasure>(dungeon->town, int(hero->GetPosition().x), int(hero->GetPosition().y));
}

int CModTreasure::Response_AddTreasure() { return Send<CMD_AddTreasure>(); }
