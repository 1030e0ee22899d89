// What moves in a scroll view: content that follows a finger, glides on and springs back at its edges.
#pragma once
#include "Stage/Motion.h"

class CScrollView;

// Shows a part of larger content. The content hangs down from its container's origin, so what lies in it has negative
// y, and the container's position is the offset that windows read and set.
class CMyScrollView : public stage::Node {
public:
    enum Direction { Horizontal, Vertical, Both };
    static constexpr float kDeadZone = 10; // points a finger may move and still click

    CMyScrollView(CScrollView& control, int direction);
    int GetDirection() const { return m_nDirection; }
    stage::Node& Container() const { return *m_pContainer; }
    stage::Vec GetContentOffset() const { return m_pContainer->position(); }
    void SetContentOffset(stage::Vec offset, float seconds = 0); // content that fits its view stays there
    void ScrollTo(stage::Vec offset, float seconds = 0);         // as far as there is content
    void ResetPosition();                                        // shows the upper left corner
    void KeepPlace();                                            // the content has another size now

    bool CanDrag() const;
    bool TouchBegan(const stage::Touch& touch, bool taken); // taken: it scrolls now, and clicks nothing any more
    void TouchMoved(const stage::Touch& touch);
    void TouchEnded(const stage::Touch& touch);
    bool IsDragged() const { return m_nFinger != kNone; }
    bool Glides() const { return m_Frames && !IsDragged() && m_Speed != stage::Vec(); }
    bool Takes(int finger) const { return m_nFinger == finger && m_bTaken; }

    void drawTree(stage::Painter& painter) override;
    void left() override;

private:
    static constexpr int kNone = -1;
    stage::Vec Limit(stage::Vec offset, float elastic) const; // elastic: how far beyond the edges, in views
    float LengthOf(stage::Vec move) const;
    void Place(stage::Vec offset, float seconds = 0);
    void Halt();
    void EveryFrame();
    void RelocateContainer();

    CScrollView& m_Control;
    const int m_nDirection;
    stage::Ref<stage::Node> m_pContainer;
    stage::Ref<stage::Run> m_pRun;
    stage::Slot m_Frames;               // while a finger is on it, and while it glides
    stage::Vec m_Home;                  // the offset that was set last
    stage::Vec m_Speed;                 // points in the last step that moved it
    std::optional<stage::Vec> m_Before; // the offset that he had, while the content is told anew

    int m_nFinger = kNone;
    stage::Vec m_Began, m_Finger; // where the finger came down, where it was last
    float m_fSlack = 0;           // points it has to move first
    bool m_bTaken = false;
    int m_nIdleSteps = 0; // since it moved
};
