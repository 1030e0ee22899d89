// Investing: who has paid gets an award for each day of the server from then on.
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState/Event/InvestState.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class InvestTest : public ItemWindowTest {
protected:
    ~InvestTest() override { tTimeSystem::SetServerTime({}); }

    CUIState& invest = window(WND_InvestState);
    CtrlRef cell(int step) const
    {
        const int n = step - 1;
        return invest.Ctrl("Invest_List", "InvestButton" + std::to_string(n / 2),
                           "InvestChildButton" + std::to_string(n % 2));
    }
    std::string steps() const // taken, waiting or not due; one that isn't shown is none
    {
        std::string all;
        for (int step = 1; step <= 16 && cell(step).Get<ATTR_VISIBLE>(); ++step)
            all += !cell(step)["Button_Get"].Get<ATTR_VISIBLE>()  ? '+'
                   : cell(step)["Button_Get"].Get<ATTR_ENABLED>() ? '!'
                                                                  : '-';
        return all;
    }
};

} // namespace

TEST_F(InvestTest, EachDayPaysFromTheOneOfInvestingOn)
{
    hero.m_Attrib.nIngot = 1'000;
    tTimeSystem::SetServerTime({{2026, 12, 4, 24, 23, 59, 50}, 5});
    Open(WND_InvestState);
    settle();
    EXPECT_EQ(steps(), std::string(15, '-'));
    press(invest.Ctrl("InvestButton2"));
    press(invest.Ctrl("StartInvest"));
    EXPECT_EQ(question(), "还差688元宝，现在就去充值吗？");
    EXPECT_EQ(asked("14361"), "14361, 2") << "the server decides";
    reply(CMD_Invest, 2, 5);
    settle();
    EXPECT_EQ(steps(), "!" + std::string(14, '-'));
    EXPECT_EQ(invest.Ctrl("Invest_Time").Caption(), "【坐骑项目】投资时间：开服第5天");
    EXPECT_FALSE(invest.Ctrl("StartInvest").Get<ATTR_ENABLED>());
    reply(CMD_GetInvestAward, 2, 0b10);
    settle();
    EXPECT_EQ(steps(), "+" + std::string(14, '-'));
    pass(21);
    EXPECT_EQ(steps(), "+!" + std::string(13, '-')) << "midnight has passed";
    press(cell(2)["Button_Get"]);
    EXPECT_EQ(asked("14362"), "14362, 2, 2");

    press(invest.Ctrl("Button_All"));
    EXPECT_FALSE(invest.Ctrl("Invest_List").Get<ATTR_VISIBLE>());
    const auto card = [&](int plan) { return invest.Ctrl("All_Invest", "InvestButton" + std::to_string(plan)); };
    EXPECT_TRUE(card(2)["Button_Get"].Get<ATTR_VISIBLE>() && card(1)["Button_Invest"].Get<ATTR_VISIBLE>());
    press(card(2)["Button_Get"]);
    EXPECT_EQ(steps(), "+!" + std::string(13, '-'));
    Close(WND_InvestState);
    Open(WND_InvestState);
    settle();
    EXPECT_EQ(invest.Ctrl("Invest_Time").Caption(), "您还没有投资！") << "always the first plan";
}
