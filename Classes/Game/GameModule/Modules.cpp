// All network modules: their objects.
#include "ModActive.h"
#include "ModChat.h"
#include "ModConsign.h"
#include "ModCrossServer.h"
#include "ModDargonBall.h"
#include "ModDiamond.h"
#include "ModEffect.h"
#include "ModFaction.h"
#include "ModFriend.h"
#include "ModGateServer.h"
#include "ModGirl.h"
#include "ModItem.h"
#include "ModLuckWheel.h"
#include "ModMission.h"
#include "ModNet.h"
#include "ModPaoShang.h"
#include "ModPet.h"
#include "ModPlayer.h"
#include "ModQuest.h"
#include "ModResearch.h"
#include "ModSendFlower.h"
#include "ModSkill.h"
#include "ModTop.h"
#include "ModTown.h"
#include "ModTreasure.h"
#include "Mod_MagicItem.h"

#define MODULE(id, type, accessor)                                                                                     \
    type* accessor()                                                                                                   \
    {                                                                                                                  \
        static auto& module = *new type;                                                                               \
        return &module;                                                                                                \
    }
#include "ClientNet/Source/ModuleList.inl"
