/*
 * Feeds role data its server format and asks for single flags: rights arrive as a message of rows,
 * achievements as packed bits. Input of the wrong size or number must leave the data as it was.
 */
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/Shop/VipRights.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/Support.h"

TEST(VipRights, ComeFromTheServer)
{
    StartModules();
    std::vector<VipRights::Right> rows(31);
    rows[VipRights::SellAtOnce] = {15, 0, 1};
    Reply(CMD_VIPAwardsInfo, rows);
    Reply(CMD_VIPAwardsInfo, std::vector<VipRights::Right>(32)); // a row too many: nothing changes
    EXPECT_TRUE(RoleData<VipRights>().Has(VipRights::SellAtOnce));
    EXPECT_FALSE(RoleData<VipRights>().Has(VipRights::Warehouse));
    ReleaseRoleData();
}

TEST(AchieveBits, TwoForEach)
{
    AchieveBits bits;
    // The length is given because the first byte is zero and would end a C string. Each
    // achievement has two bits, so 7 starts at bit 14, which is 0x40 in the second byte.
    bits.Read({"\0\x40", 2});
    EXPECT_TRUE(bits.Has(7, AchieveBits::Finished));
    EXPECT_FALSE(bits.Has(7, AchieveBits::AwardTaken));
    for (const int achievement : {-1, 1'023, 1'024, 5'000}) {
        bits.Set(achievement, AchieveBits::AwardTaken);
        EXPECT_EQ(bits.Has(achievement, AchieveBits::AwardTaken), achievement == 1'023);
    }
}
