// Leads the new player by the hand: while it does, only the control it points at reacts. Windows that come by
// themselves, such as message boxes, wait in the same line, so that one thing is shown at a time.
#pragma once
#include "Engine/Base/Records/Guide.h"
#include "Engine/UI/UIStates.h"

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

// What sets off a lesson, as "NoobGuideSystem.txt" numbers it, and the values that come with it.
enum GUIDE_TRIGGER : int {
    TRIGGER_Window = 1,         // has come: its number; of the talk with an NPC, also his template
    TRIGGER_QuestGoal = 2,      // is told: the quest, perhaps the player's job
    TRIGGER_NewSystem = 3,      // he has read of it: the system
    TRIGGER_NewSkill = 5,       // the skill, and his job
    TRIGGER_Scene = 6,          // that he enters
    TRIGGER_StaysInDungeon = 7, // though it is done: its scene
    TRIGGER_NewItem = 8,        // its template
    TRIGGER_Lesson = 9,         // that is over
    TRIGGER_SceneFirst = 10,    // like TRIGGER_Scene, and before it
    TRIGGER_BaseExp = 12,
    TRIGGER_ArenaFight = 13, // is over
    TRIGGER_FromScene = 14,  // that he has left
    TRIGGER_Lottery = 15,    // of a dungeon: its window
    TRIGGER_QuestDone = 16,  // the quest
    TRIGGER_QuestQuality = 17,
};

struct NoobGuideStep {
    enum STATUS { Waiting, Running, Done };
    int window = -1; // that opens, or that has the control; or the message box
    const _DBC_NOOBGUIDESYS::Step* row = nullptr;
    const _DBC_NOOB_GUIDE_EVENT* event = nullptr;
    std::vector<WND> keeps; // may be there meanwhile; these three only in a lesson
    STATUS status = Waiting;
    int64_t since = 0; // when it began, as GetMSTime counts
};

struct NoobGuide {
    int id = -1;
    std::vector<NoobGuideStep> steps;
    const _DBC_NOOBGUIDESYS* row = nullptr; // of a lesson
    bool IsLesson() const { return row; }
    bool IsDone() const
    {
        return std::ranges::all_of(steps, [](auto& step) { return step.status == NoobGuideStep::Done; });
    }
};

class CNGuideMgr {
public:
    void Logic(); // once a frame
    void Release();

    // A lesson, if there is one for what has happened and the player may have it. Whether it waits in the line now.
    bool CreateGuide(GUIDE_TRIGGER trigger, int a = -1, int b = -1);
    bool CreateOtherGuide(GUIDE guide, int window); // false: it waits already
    void StopAllNoobGuide();                        // lessons, not windows that wait
    int GetDoingGuide() const;                      // its number, or -1
    int IsDoingGuide() const;                       // the same for a lesson
    static int GetUpgradeEquipID();                 // the piece that is upgraded in one, a template
    int GetGuidedItem() const;                      // the template that a lesson leads to in the bag, or -1
    void OnEnterScene(int before, int scene);
    void LeaveFBScene(); // the dungeon is done: shows him the way out, and how to take it if he doesn't soon
    void LeftFBScene() { m_nLeaves = 0; }

    void SetFlag(int lesson); // it is over, for the server to keep
    bool IsFinished(int lesson) const { return (m_FinishMask >> lesson & 1) != 0; }
    int64_t m_FinishMask = 0;     // a bit for each of these lessons
    bool m_CloseNoobFlag = false; // for testers: finished lessons may begin again
    int m_QuestID = 0;            // the one that the player may accept, if a lesson asked for it

    // While the light is on a step's control only that reacts. Without it a step holds nothing back.
    bool IsPointing();
    bool CanShowState(WND window); // the step that runs leaves room for it
    void OnShown(WND window);      // each time one comes
    bool OnEvent(int window);      // has closed; whether its guide ran

    // What a step does with the windows stands beside them, in GuideSteps.cpp.
    bool OnEvent(const UIEventEx& event, CState& window, CUIObject* control); // whether the window may react
    void OnHitGroundEvent();                                                  // a finger under the light

private:
    bool AddNoobGuide(const _DBC_NOOBGUIDESYS& lesson);
    bool IsWaiting(int guide) const;
    static NoobGuideStep* StepOf(NoobGuide& guide); // null: all are done
    NoobGuideStep* Running();
    bool MustWait();
    void TickStep();
    void DoStep(NoobGuideStep& step);
    void Begin(NoobGuideStep& step);
    void CheckStepSuccess(NoobGuideStep& step);
    void Point(const NoobGuideStep& step);
    void FinishStep(NoobGuideStep& step);
    void CompleteImmediatelyGuide(); // all steps of a lesson that runs
    void Drop();                     // the guide that runs, as if it had never been

    std::list<NoobGuide> m_GuideList; // the first runs; showing a window may change it
    int m_nLastStep = -1;             // with which the lesson before ended
    int64_t m_nLooked = 0;            // the last frame; none comes while the phone sleeps
    int64_t m_nLeaves = 0;            // when he is shown how, as GetMSTime counts; 0: he needn't
};
CNGuideMgr* NGuideMgr();

// What a new player has to do in his first scenes.
bool IsShowNewMan(int scene); // he begins there
bool IsCanGoTo(int quest);    // he may set out for it by himself
