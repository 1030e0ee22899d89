// What an NPC says, read out of the server's text.
#include "Game/Object/Quest/NpcTalk.h"

#include <gtest/gtest.h>

static std::string Told(const NpcTalk& talk)
{
    std::string all = (talk.ofQuest ? "quest " : "") + talk.quest + "|" + talk.text;
    for (const auto& [leadsOn, label, function] : talk.options) all += (leadsOn ? "|!" : "|") + label + ":" + function;
    return all;
}

TEST(NpcTalk, ComesPieceByPiece)
{
    const struct {
        const char *text, *told;
    } cases[] = {
        {"$小心狼！\\<#BRI(主线)除狼 @ShowQuestTalk,1001,1><#B药铺 @shop><#BL离开 @bye>",
         "|小心狼！|!(主线)除狼:ShowQuestTalk,1001,1|药铺:shop|离开:bye"},
        {"$好\\\\", "|好\\"},
        {"$<#BLI去，@a,b@c>", "||去:a,b@c"}, // what parts them is one character, of however many bytes
        {"&除狼&村外有狼。\\&<#BN接受 @commonAcceptMissions,1001>",
         "quest 除狼|村外有狼。|接受:commonAcceptMissions,1001"},
        {"&除狼", "quest 除狼|"},
        {"除狼", "quest |"},
        // Broken options are left out, the others stay.
        {"$好<#BRI主线 @a><#B药铺><#B买 @b<#B卖 @c><#B走\xe5@d><#B@e><#B", "|好|卖:c|走:d|:e"},
        {"&除狼&好&<#BN@a><#BN接受 b>", "quest 除狼|好|:a"},
    };
    for (const auto& [text, told] : cases) EXPECT_EQ(Told(ReadNpcTalk(text)), told) << text;

    const std::string body(20'000, 'a');
    EXPECT_EQ(ReadNpcTalk("$" + body).text, body);
    EXPECT_EQ(ReadNpcTalk(cases[0].text).FindQuest(1001), 0);
    EXPECT_EQ(ReadNpcTalk(cases[0].text).FindQuest(100), -1);
}
