#include "Engine/Base/EventSystem.h"
#include "Engine/Base/InputSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/GameProcedure.h"

namespace {

std::string told;

struct CTold : CGameProcedure {
    explicit CTold(char name) : name(name) {}
    void Init() override { told += std::string("+") + name; }
    void Release() override { told += std::string("-") + name; }
    void ProcessInput() override { told += "i"; }
    const char name;
};

} // namespace

TEST(Procedures, SwitchAtTheNextFrame)
{
    CTold a('a'), b('b'), c('c');
    CGameProcedure::SetActiveProc(&a);
    EXPECT_EQ(told, "");
    CGameProcedure::TickActive();
    EXPECT_FALSE(CGameProcedure::SetActiveProc(&a));
    EXPECT_EQ(told, "+a");
    EXPECT_TRUE(CGameProcedure::SetActiveProc(&a, true));
    EXPECT_EQ(std::exchange(told, ""), "+a-a+a");

    CGameProcedure::SetActiveProc(&b);
    CGameProcedure::SetActiveProc(&c); // the last one replaced is released, though it never ran
    CGameProcedure::ProcessActiveInput();
    CGameProcedure::TickActive();
    EXPECT_EQ(told, "-b+c");
    EXPECT_FALSE(CGameProcedure::SetActiveProc(nullptr));
}

TEST(GameEvents, EachOnceAFrameAndTheDelayedApart)
{
    static std::vector<std::string> heard;
    static CEventSystem events;
    tTimeSystem time;
    const auto hear = [](const EVENT& event) {
        heard.push_back(event.arguments.empty() ? "" : event.arguments[0]);
        if (heard.back() == "5") events.PushEvent(GAME_EVENT_ID::UNIT_HP, 1.5F);
    };
    events.RegisterEventHandle(GAME_EVENT_ID::LOADSCENE, hear);
    events.RegisterEventHandle(GAME_EVENT_ID::UNIT_HP, hear);
    events.RegisterEventHandle(GAME_EVENT_ID::VARIABLE_CHANGED, hear);
    for (const int scene : {5, 5, 6}) events.PushEvent(GAME_EVENT_ID::LOADSCENE, scene);
    events.ProcessAllEvent();
    EXPECT_EQ(std::exchange(heard, {}), (std::vector<std::string>{"5", "6", "1.500000"}));

    for (const char* text : {"a", "b", "c"}) events.PushEvent(GAME_EVENT_ID::VARIABLE_CHANGED, text);
    for (int frame = 0; frame < 6; ++frame) {
        time.Tick();
        events.ProcessAllEvent();
        EXPECT_EQ(heard.size(), (frame + 1) / 2) << frame;
    }
}

TEST(Input, TouchesReachTheProcedureOnceAFrame)
{
    CTold procedure('p');
    CGameProcedure::SetActiveProc(&procedure);
    CGameProcedure::TickActive();
    told.clear();
    CInputSystem input;
    input.OnTouchDown({1, stage::Touch::Down, {5, 5}});
    input.OnTouchMove({1, stage::Touch::Move, {6, 5}});
    input.Tick(); // the first one keeps them
    input.OnTouchUp({1, stage::Touch::Up, {6, 5}});
    std::vector<int> ids;
    for (const InputEvent& event : input.GetInputQueue()) ids.push_back(event.id);
    EXPECT_EQ(ids, (std::vector<int>{INPUT_DOWN, INPUT_MOVE, INPUT_MOVE, INPUT_UP}));
    input.Tick();
    EXPECT_EQ(told, "i");
    EXPECT_FALSE(input.IsEventExist(INPUT_UP));
    input.SetCapture(CInputSystem::Nobody);
    input.OnTouchDown({1, stage::Touch::Down, {6, 5}});
    input.Tick();
    EXPECT_EQ(told, "i");
}
