// Brings fingers and keys to the forms, and asks the guide before a window reacts.
#pragma once
#include "Engine/UI/UIPiece.h"
#include "Stage/Input.h"
#include "Stage/Ticker.h"

class CState;

// Takes every touch, and gives it to the controls under it from the top down to the first that claims it.
class CTouchDispatcher : public stage::TouchListener {
public:
    bool down(const stage::Touch& touch) override;
    void move(const stage::Touch& touch) override;
    void up(const stage::Touch& touch) override;
    void cancel(const stage::Touch& touch) override;
    void Follow(int finger, const CUIObject& control); // gets the rest of its way, whatever becomes of those it touched
    void Take(const stage::Touch& touch, const CUIObject& control); // for all others it is cancelled
    int Touched() const;                                            // the form that the last tap was for, by its id
    void OnDeed(const stage::Touch& touch, const CState& window);   // a tap there does something
    bool IsOutdated(CUIObject& control) const; // another thumb has tapped since this one came down there
    void OnKeyBack();
    void OnKeyMenu();

private:
    friend CTouchDispatcher& TouchDispatcher();
    CTouchDispatcher();
    void EndTyping(const stage::Touch& touch);
    bool IsStray(const stage::Touch& touch, const std::vector<int>& ids);
    template <class Call> void Walk(const stage::Touch& touch, Call call);
    void LetGo();

    struct SFinger {
        stage::Vec at;
        std::vector<int> on; // controls by id, for a control may go meanwhile
        int nth = 0;         // of all touches
        bool isOutdated = false;
    };
    std::map<int, SFinger> m_Fingers;
    int m_nTouches = 0;
    stage::Slot m_Frames;

    struct STap {
        WND window;  // that it was for
        int control; // likewise, by its id
        stage::Vec at;
        float age = 0; // seconds
    };
    std::vector<STap> m_Taps; // the last one, and those that may still become double taps
};

CTouchDispatcher& TouchDispatcher();

enum class REFUSAL;
void TellRefusal(REFUSAL); // of what his tap has asked for

// Who is asked before what is bound to an event runs, and told of windows that come and of the keyboard.
class CUIEventRecordDelegate {
public:
    virtual ~CUIEventRecordDelegate() = default;
    virtual void OnShown(CState& window) = 0; // once each time
    virtual bool OnEvent(const UIEventEx& event, CState& window, CUIObject* control) = 0;
    virtual void OnSystemKeyBoardShowOrHide(const UIEventEx& event, CState& window) = 0;
};

class CUIEventRecord : public CUIEventRecordDelegate {
public:
    static CUIEventRecord* shareUIEventRecord();
    void OnShown(CState& window) override;
    bool OnEvent(const UIEventEx& event, CState& window, CUIObject* control) override;
    void OnSystemKeyBoardShowOrHide(const UIEventEx& event, CState& window) override;
    static std::vector<std::string> AnalyseCtrl(const UIEventEx& event); // its controls, the innermost first
};
