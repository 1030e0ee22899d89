/*
 * Checks how notices wait for the player: the next one may join, replace or stand beside an
 * earlier one, and it leaves by an answer or with time. Add puts a notice into one of two lists,
 * icons or bar, which the tests read back as short strings.
 */
#include "Game/Object/Notice/PendingNotices.h"

#include "Tests/UI/KitFixture.h"

namespace {

class PendingNoticesTest : public test::KitTest {
protected:
    // Each as its type, its first value and how many it stands for.
    static std::string Of(const PendingNotices::List& list)
    {
        // "2a2 " is type 2 from a, twice. Without a text in the first value only type and count
        // remain: "12 " is type 1, twice.
        std::string text;
        for (const auto& entry : list)
            text += std::to_string(entry.type) + entry.args[0].stdString() + std::to_string(entry.count) + " ";
        return text;
    }
    PendingNotices all;
};

} // namespace

TEST_F(PendingNoticesTest, TheNextOneJoinsReplacesOrWaitsByItself)
{
    // Types 0 and 30 leave no trace. Chats count up for each sender, a second team notice from c
    // adds nothing, and the new mail replaces the old one at the end of the list. Trades go ahead
    // of invitations that came earlier, and 5 matches itself as int and as int64_t.
    for (const CNotice& notice : std::initializer_list<CNotice>{
             {PENDING(0)},
             {PENDING(30)},
             {PENDING_GuildChat},
             {PENDING_GuildChat},
             {PENDING_PrivateChat, {"a", 1}},
             {PENDING_PrivateChat, {"a", 1}},
             {PENDING_PrivateChat, {"b", 2}},
             {PENDING_Mail, {3}},
             {PENDING_Team, {"c"}},
             {PENDING_Team, {"d"}},
             {PENDING_Team, {"c"}},
             {PENDING_Mail, {4}},
             {PENDING_GuildInvitation, {"e"}},
             {PENDING_MayJoinGuild},
             {PENDING_Trade, {"f", 5}},
             {PENDING_Trade, {"g", 6}},
             {PENDING_Trade, {"f", int64_t(5)}},
         })
        all.Add(notice);
    EXPECT_EQ(Of(all.icons), "12 2a2 2b1 9c1 9d1 71 ");
    EXPECT_EQ(Of(all.bar), "3f1 3g1 4e1 161 ");
}

TEST_F(PendingNoticesTest, AnAnswerIsForOneOfThem)
{
    for (int i = 0; i < 2; ++i) {
        all.Add({PENDING_GuildApplicants});
        all.Add({PENDING_PrivateChat, {"a", 1}});
    }
    // The applicants, though added twice, go with the first answer, while the chat loses one of
    // its two each time.
    for (const char* left : {"2a2 ", "2a1 ", ""}) {
        all.Use(all.icons.front().id);
        EXPECT_EQ(Of(all.icons), left);
    }
    // With nothing left to answer this must do no harm.
    all.Use(1);
}

TEST_F(PendingNoticesTest, TheyGoWithTime)
{
    all.Add({PENDING_Team, {"a"}});
    all.Add({PENDING_FullBag});
    // One short of the limit: the next step takes a, while b, added in between, has waited only 1.
    // The full bag has no limit.
    all.PassTime(119'999);
    all.Add({PENDING_Team, {"b"}});
    all.PassTime(1);
    EXPECT_EQ(Of(all.icons), "221 9b1 ");

    // On the head bar only the first one does; one that stays lets the next one pass.
    all.Add({PENDING_MayJoinGuild});
    all.PassTimeOnBar(30'000);
    EXPECT_EQ(Of(all.bar), "161 ");
    all.Add({PENDING_GuildInvitation, {"a"}});
    all.PassTimeOnBar(120'000);
    EXPECT_EQ(Of(all.bar), "161 ");
    all.Add({PENDING_Trade, {"b", 1}});
    // A trade is still there after 59'999, and the notice behind it doesn't age.
    all.PassTimeOnBar(59'999);
    EXPECT_EQ(Of(all.bar), "3b1 161 ");
}
