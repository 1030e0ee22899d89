// What a control tells its window: the event, its value, and the names of the controls it came through.
#pragma once
#include "Stage/Values.h"

// The numbers of the events that controls send.
enum UIEventID {
    UI_DOWN = 1,
    UI_MOVE = 2,     // still inside
    UI_MOVE_OUT = 4, // outside
    UI_CLICK = 32,
    UI_RELEASED = 64, // outside
    UI_CANCELLED = 128,
    UI_CHANGED = 256, // a switch (bool), a slider (float)
    UI_KEYBOARD_COMES = 258,
    UI_KEYBOARD_SHOWN = 259, // also with each character that is typed
    UI_KEYBOARD_GOES = 260,
    UI_KEYBOARD_HIDDEN = 261,
    UI_FORM_READY = 263, // the window's layout is built
    UI_SHOWN = 264,
    UI_SHOW_END = 265, // it has slid in
    UI_HIDDEN = 266,
    UI_HIDE_END = 267, // it has slid out
    UI_FINISHED = 270, // a counted animation or a countdown
    UI_TEXT_CHANGED = 271,
    UI_DIALOG_MOVED = 272, // point
    UI_EDIT_FOCUS = 273,
    UI_DROPPED_NOWHERE = 274,
    UI_DOUBLE_CLICK = 275,
    UI_LONG_TOUCH = 276, // again and again
    UI_LONG_MOVE = 277,
    UI_LONG_MOVE_OUT = 278,
    UI_LONG_END = 279,
    UI_ARRIVED = 280, // a picture that was told to move
    UI_SWIPE_UP = 281,
    UI_SWIPE_UP_RIGHT = 282,
    UI_SWIPE_RIGHT = 283,
    UI_SWIPE_DOWN_RIGHT = 284,
    UI_SWIPE_DOWN = 285,
    UI_SWIPE_DOWN_LEFT = 286,
    UI_SWIPE_LEFT = 287,
    UI_SWIPE_UP_LEFT = 288,
    UI_DROPPED = 289, // on this control
    UI_BOX_OPENED = 290,
    UI_BOX_CLOSED = 291,
    UI_KEY_BACK = 292,
    UI_KEY_MENU = 293,
    UI_AREA_IN = 295, // a finger comes down in the hole of a RectTouch, or beside it
    UI_AREA_OUT = 296,
    UI_CELL = 297,  // a table wants a cell filled: its index and its name
    UI_ERROR = 298, // text
    UI_SOUND = 299, // number
    UI_ALL = 300,   // binds to whatever comes
};

// One link of an event. The outermost names the outermost control; the innermost carries the event and its value,
// which every link hands on.
class UIEventEx {
public:
    virtual ~UIEventEx() = default;
    virtual std::string_view getCtrlID() const { return ""; }
    virtual const UIEventEx* getParam() const { return nullptr; } // one level inward
    virtual int getIndex() const { return -1; }
    virtual int getEventID() const { return 0; }
    virtual bool getBool() const { return true; }
    virtual int getInt() const { return 0; }
    virtual float getFloat() const { return 0; }
    virtual std::string_view getString() const { return ""; }
    virtual const stage::Touch* getTouch() const { return nullptr; }
    virtual stage::Vec getPoint() const { return {}; }
};

// A control on the way from where an event began to its window.
class UIEventCtrl final : public UIEventEx {
public:
    UIEventCtrl(const UIEventEx* param, std::string_view ctrl, int index)
        : m_pParam(param),
          m_strCtrl(ctrl),
          m_nIndex(index)
    {}
    std::string_view getCtrlID() const override { return m_strCtrl; }
    const UIEventEx* getParam() const override { return m_pParam; }
    int getIndex() const override { return m_nIndex; }
    int getEventID() const override { return m_pParam ? m_pParam->getEventID() : 0; }
    bool getBool() const override { return m_pParam ? m_pParam->getBool() : true; }
    int getInt() const override { return m_pParam ? m_pParam->getInt() : 0; }
    float getFloat() const override { return m_pParam ? m_pParam->getFloat() : 0; }
    std::string_view getString() const override { return m_pParam ? m_pParam->getString() : ""; }
    const stage::Touch* getTouch() const override { return m_pParam ? m_pParam->getTouch() : nullptr; }
    stage::Vec getPoint() const override { return m_pParam ? m_pParam->getPoint() : stage::Vec(); }

private:
    const UIEventEx* m_pParam;
    std::string_view m_strCtrl;
    int m_nIndex;
};

// The innermost link: an event, with or without a value.
class UIEventParam : public UIEventEx {
public:
    explicit UIEventParam(int event) : m_nEvent(event) {}
    int getEventID() const override { return m_nEvent; }

private:
    int m_nEvent;
};

class UIEventParamPointer final : public UIEventParam {
public:
    UIEventParamPointer(int event, const stage::Touch* touch) : UIEventParam(event), m_pTouch(touch) {}
    const stage::Touch* getTouch() const override { return m_pTouch; }

private:
    const stage::Touch* m_pTouch;
};

class UIEventParamPoint final : public UIEventParam {
public:
    UIEventParamPoint(int event, stage::Vec point) : UIEventParam(event), m_Point(point) {}
    stage::Vec getPoint() const override { return m_Point; }

private:
    stage::Vec m_Point;
};

class UIEventParamFloat final : public UIEventParam {
public:
    UIEventParamFloat(int event, float value) : UIEventParam(event), m_fValue(value) {}
    float getFloat() const override { return m_fValue; }

private:
    float m_fValue;
};

class UIEventParamBool final : public UIEventParam {
public:
    UIEventParamBool(int event, bool value) : UIEventParam(event), m_bValue(value) {}
    bool getBool() const override { return m_bValue; }

private:
    bool m_bValue;
};

// A number, a text, or both.
class UIEventParamIntAndString final : public UIEventParam {
public:
    UIEventParamIntAndString(int event, int value, std::string_view text = "")
        : UIEventParam(event),
          m_nValue(value),
          m_strText(text)
    {}
    int getInt() const override { return m_nValue; }
    std::string_view getString() const override { return m_strText; }

private:
    int m_nValue;
    std::string_view m_strText;
};
