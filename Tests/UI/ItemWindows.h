// Windows that show the player's own things, with what is asked and sent about them.
#pragma once
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/Game/Items.h"
#include "Tests/UI/KitFixture.h"

namespace test {

class ItemWindowTest : public KitTest {
protected:
    ItemWindowTest()
    {
        hero.SetLevel(35);
        hero.SetPlayerJob(1);
        hero.SetSex(0);
        CObject_Bag::GetBag(BAG_Main)->SetActiveNum(8);
        CObject_Bag::GetBag(BAG_Equipment);
        serve("case _: pass");
    }
    ~ItemWindowTest() override { CObject_Bag::Release(); }

    static CObject_Item& put(int64_t id, int tid, int count = 1, BAG_TYPE type = BAG_Main)
    {
        CObject_Item& item = know(id, tid, count);
        CObject_Bag::GetBag(type)->AddItem(item);
        return item;
    }
    void pressTip(int n)
    {
        settle();
        press(window(WND_ToolTipState).Ctrl("Function", Numbered{"Tooltip_Function_"}[n]));
    }
    std::string question() // that is asked now; then it goes
    {
        settle();
        std::string text;
        for (const char* part : {"View_Msg", "StaticText_Content"}) // the latter where one types an answer
            if (CUIObject* shown = MsgBoxState()->IsFormShow() ? MsgBoxState()->Ctrl(part).Control() : nullptr)
                text += TextIn(*shown);
        MsgBoxState()->OnClose();
        settle();
        return text;
    }
    // What comes of something: a notice or a question, else a request.
    template <class Action> std::string outcome(Action action)
    {
        action();
        std::string text = notice();
        if (text.empty()) text = question();
        ModItem()->Request_OneKeyReEquip(); // a mark behind the last request
        const std::string request = asked();
        if (request == kMark) return text;
        EXPECT_EQ(asked(), kMark);
        return text + request;
    }
    template <class Action> std::string last(Action action) // the same, whatever was asked before
    {
        ModItem()->Request_OneKeyReEquip();
        EXPECT_EQ(asked(kMark), kMark);
        return outcome(action);
    }

    CObject_PlayerMySelf hero;

private:
    static constexpr const char* kMark = "610";
};

} // namespace test
