// All network modules: their objects.
#include "Game/GameModule/Activity/ModMission.h"
#include "Game/GameModule/Activity/ModResearch.h"
#include "Game/GameModule/Activity/ModTreasure.h"
#include "Game/GameModule/Castle/ModCrossServer.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/GameModule/Login/ModGateServer.h"
#include "Game/GameModule/Magic/ModDargonBall.h"
#include "Game/GameModule/Magic/ModDiamond.h"
#include "Game/GameModule/Magic/Mod_MagicItem.h"
#include "Game/GameModule/Mail/ModSendFlower.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/GameModule/Ranking/ModTop.h"
#include "Game/GameModule/Reward/ModLuckWheel.h"
#include "Game/GameModule/Ride/ModPet.h"
#include "Game/GameModule/Skill/ModEffect.h"
#include "Game/GameModule/Skill/ModSkill.h"
#include "Game/GameModule/Trade/ModConsign.h"
#include "Game/GameModule/Trade/ModPaoShang.h"
#include "Game/GameModule/World/ModTown.h"
#include "ModActive.h"
#include "ModItem.h"
#include "ModNet.h"
#include "ModPlayer.h"

#define MODULE(id, type, accessor)                                                                                     \
    type* accessor()                                                                                                   \
    {                                                                                                                  \
        static auto& module = *new type;                                                                               \
        return &module;                                                                                                \
    }
#include "ClientNet/Source/ModuleList.inl"
