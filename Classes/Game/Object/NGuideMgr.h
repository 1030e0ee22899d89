// Leads the new player by the hand: while it does, only the control it points at reacts. Windows that come by
// themselves, such as message boxes, wait in the same line, so that one thing is shown at a time.
#pragma once

class CState;
class CUIObject;
class UIEventEx;

// Guides of one step, which only opens a window. Those before them are lessons.
enum GUIDE : int {
    GUIDE_NewSystem = 64,
    GUIDE_NewSkill,
    GUIDE_NewManGift,
    GUIDE_NewItem,
    GUIDE_DungeonLottery,
    GUIDE_Flowers,
    GUIDE_MsgBox, // a message box in place of a window
};

class CNGuideMgr {
public:
    void Logic(); // once a frame
    void Release();

    bool CreateOtherGuide(GUIDE guide, int window); // false: it waits already
    bool OnEvent(int window);                       // has closed; whether its guide ran
    int GetDoingGuide() const;                      // its number, or -1
    int IsDoingGuide() const;                       // the same for a lesson
    static int GetUpgradeEquipID();                 // the piece that is upgraded in one, a template
    int GetGuidedItem() const;                      // the template that a lesson leads to in the bag, or -1
    void LeaveFBScene();                            // the dungeon is done: shows him the way out

    void SetFlag(int lesson); // it is over, for the server to keep
    bool IsFinished(int lesson) const { return (m_FinishMask >> lesson & 1) != 0; }
    int64_t m_FinishMask = 0; // a bit for each of these lessons

    void StopAllNoobGuide();                         // lessons, not windows that wait
    bool CreateGuide(int type, int a, int b, int c); // whether there is one
    void OnShowEvent(const UIEventEx& event, CState& window);
    void OnShowOrHideEndEvent(const UIEventEx& event, CState& window);
    bool OnEvent(const UIEventEx& event, CState& window, CUIObject* control); // whether the window may react

private:
    enum STATUS { Waiting, Running, Done };
    struct NoobGuide {
        GUIDE id;
        int window;
        STATUS status = Waiting;
    };
    void DoStep(NoobGuide& guide);

    std::deque<NoobGuide> m_GuideList; // the first runs
};
CNGuideMgr* NGuideMgr();

// What a new player has to do in his first scenes.
bool IsShowNewMan(int scene); // he begins there
bool IsCanGoTo(int quest);    // he may set out for it by himself
