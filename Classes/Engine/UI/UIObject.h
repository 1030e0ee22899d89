// The base of every control: its place in the tree of names, its attributes, its touches and what is bound to them.
#pragma once
#include "Engine/UI/CtrlDef.h"
#include "Engine/UI/UIAttrib.h"
#include "Engine/UI/UIPiece.h"
#include "Stage/Picture.h"

class CForm;

// The operations behind the attributes. Each control overrides those it understands; all others do nothing and
// answer a neutral value.
class CUIAttribs : public stage::Node {
public:
    void OnSet(CTRL_ATTRIB attrib, const SParam& value);
    SParam OnGet(CTRL_ATTRIB attrib);
    static inline bool s_bTellsUnheard = false; // while windows are written: the log says what a control can't show

#define ATTRIB_SET(number, name, kind, set)                                                                            \
    virtual void set(Attrib::kind::Set) { Unheard(number); }
#define ATTRIB_GET(number, name, kind, get)                                                                            \
    virtual Attrib::kind::Get get() { return {}; }
#define ATTRIB(number, name, kind, set, get) ATTRIB_SET(number, name, kind, set) ATTRIB_GET(number, name, kind, get)
#include "Engine/UI/AttribList.inl"
#undef ATTRIB
#undef ATTRIB_SET
#undef ATTRIB_GET

private:
    void Unheard(int attribute); // nothing comes of it
};

// The children of a control by name. The first of a name counts.
class CNameTable {
public:
    void Add(CUIObject* control);
    void Remove(const CUIObject* control);
    CUIObject* Find(std::string_view name) const;
    void Clear() { m_Slots.clear(), m_nUsed = 0; }

private:
    struct Slot {
        uint32_t hash = 0;
        CUIObject* control = nullptr;
    };
    void Insert(const Slot& slot);
    std::vector<Slot> m_Slots;
    size_t m_nUsed = 0;
};

class CUIObject : public CUIAttribs {
public:
    CUIObject();
    ~CUIObject() override;
    static CUIObject* Find(int ctrlId); // null when it is gone

    // Building, in this order; the children come before the end.
    virtual void SaveDefine(const CCtrlDef& def) {}
    virtual void Create(CUIObject* parent, const CCtrlDef& def);
    virtual bool BuildsChildren() const { return false; } // itself, in Create
    virtual void CreateEnd(const CCtrlDef& def, CForm* form) {}
    virtual void AddChild(stage::Ref<stage::Node> node);

    // The tree of names.
    CUIObject* Parent() const { return m_pParent; }
    const std::vector<CUIObject*>& Children() const { return m_Children; }
    CUIObject* Child(std::string_view name) const { return m_Names.Find(name); }
    void Join(CUIObject& parent, std::string_view name);
    void Leave(); // the parent forgets it, by name too
    const std::string& Name() const { return m_strName; }
    CUIObject* NamedAround(); // itself or, without a name, the first around it that has one
    int Kind() const { return m_nKind; }
    int CtrlId() const { return m_nCtrlId; }
    int RowIndex() const { return m_nPlace; } // of a row or cell among its like, else -1

    // A list knows rows that are not built yet by name, and keeps what is set in them.
    virtual CtrlSpot FindRow(std::string_view name) { return {}; }
    virtual void SetInRow(const CtrlSpot& spot, CTRL_ATTRIB attrib, const SParam& value) {}
    virtual bool HasInRow(const CtrlSpot& spot, CTRL_ATTRIB attrib, std::string_view text) { return false; }
    virtual SParam GetInRow(const CtrlSpot& spot, CTRL_ATTRIB attrib) { return 0; }
    virtual CUIObject* BuildRow(const CtrlSpot& spot) { return nullptr; } // now; gives the control at the place
    // A list's rows all at once: those of the same name stay, and so does what is in view. False for all else.
    virtual bool SetRows(size_t count, const Numbered& names) { return false; }
    virtual CtrlSpot RowAt(int index) { return {}; }

    // Touches, as the dispatcher hands them over.
    virtual bool OnTouchDown(const stage::Touch& touch);
    virtual void OnTouchMove(const stage::Touch& touch);
    virtual void OnTouchUp(const stage::Touch& touch);
    virtual void OnTouchCancel(const stage::Touch& touch);
    virtual bool IsSwallow() { return m_bSwallow; }
    virtual bool isTouchInside(const stage::Touch& touch);
    virtual bool isTouchInsideEx(const stage::Touch& touch); // with a margin for thick fingers
    virtual void GetTouched(const stage::Touch& touch, std::vector<CUIObject*>& touched); // from the ground up
    // A button is one thing, whatever it shows, and whatever tells something over it: it gets the finger, unless that
    // hides it.
    virtual bool IsButton() const { return false; }
    virtual bool Hides(const CUIObject& button) const { return true; }
    bool IsDropTarget() const { return m_bSwallow && m_bEnableDrag; }
    bool IsTouchEnable() const { return m_bTouchEnable; }
    virtual bool IsPressed() const; // a finger is on it or on something in it, or it waits for a second click
    CForm* Form();                  // that it lies in; null in none
    bool FollowsAnimation() const { return m_bRelationAni; }

    // Runs what is bound to the event here, then hands it outward.
    virtual void SetEvent(const UIEventEx& event);
    void Send(int event) { SetEvent(UIEventParam(event)); }
    void Send(int event, const stage::Touch& touch) { SetEvent(UIEventParamPointer(event, &touch)); }
    void SendUIError(std::string_view text) { SetEvent(UIEventParamIntAndString(UI_ERROR, 0, text)); }
    void Bind(const CCallFunc& binding); // the first of an event stays
    const std::vector<CCallFunc>& Bindings() const { return m_Bindings; }
    bool IsHeard() const; // something is bound to its touches

    virtual void OnSetAllVisibled(bool visible);
    virtual void OnCloseAction();
    virtual bool isVisible(); // with all that it lies in
    bool CanBeTouched();      // it is seen, isn't grey, and isn't about to close
    stage::Vec GetRealParentPoint() const;

    void OnSetX(float x) override;
    float OnGetX() override { return position().x; }
    void OnSetY(float y) override;
    float OnGetY() override { return position().y; }
    void OnSetPosition(stage::Vec point) override;
    stage::Vec OnGetPosition() override { return {OnGetX(), OnGetY()}; }
    float OnGetCX() override { return size().w; }
    float OnGetCY() override { return size().h; }
    void OnSetAX(float x) override { anchor({x, anchor().y}); }
    float OnGetAX() override { return anchor().x; }
    void OnSetAY(float y) override { anchor({anchor().x, y}); }
    float OnGetAY() override { return anchor().y; }
    stage::Box OnGetWorldRect() override;
    stage::Box OnGetLocalRect() override;
    void OnSetZOrder(int z) override { this->z(z); }
    void OnSetVisibled(bool visible) override { this->visible(visible); }
    bool OnGetVisibled() override { return isVisible(); }
    void OnSetEnabled(bool enabled) override;
    bool OnGetEnabled() override { return m_bEnabled; }
    void OnSetGray(bool gray) override;
    void OnSetPlace(int place) override { m_nPlace = place; }
    void OnSetParamINT64(int64_t value) override;
    int64_t OnGetParamINT64() override { return m_nParam; }
    void OnSetParamString(std::string_view text) override { m_strParam = text; }
    std::string OnGetParamString() override { return m_strParam; }
    int OnGetControlID() override { return m_nCtrlId; }
    stage::Node* OnGetControl() override { return this; }
    int OnGetTextLimit() override { return 16; }
    bool IsAniPlay() override { return true; }
    CRange OnGetShowRange() override { return {1, 0}; }
    void OnSetCallFunc(const CCallFunc* binding) override;

protected:
    bool LiesIn(const CUIObject& around) const;   // itself included
    bool IsLarger(const CUIObject& button) const; // and doesn't lie in it
    // A tap counts for what the player saw when his finger came down: a list may have moved on since, and a question
    // may have come up under it.
    void Press(const stage::Touch& touch);
    bool IsMeant();

    bool m_bTouching = false;
    bool m_bEnabled = true;
    stage::Vec m_TouchBegin;

private:
    uint64_t Seen() const;
    bool LeavesTo(const CUIObject& button) const;
    CUIObject* m_pParent = nullptr;
    std::vector<CUIObject*> m_Children; // in the order they were built
    CNameTable m_Names;
    std::string m_strName, m_strParam;
    std::vector<CCallFunc> m_Bindings;
    int64_t m_nParam = -1;  // whatever it shows has this id
    int64_t m_nChanged = 0; // when a button was last given another one
    uint64_t m_nSeen = 0;   // when the finger came down
    int64_t m_nPressed = 0;
    const int m_nCtrlId;
    int m_nKind = -1, m_nPlace = -1;
    bool m_bTouchEnable = false, m_bRelationAni = false, m_bSwallow = true, m_bEnableDrag = false;
};

// Builds one control with all that belongs into it; null for a kind that builds nothing.
stage::Ref<CUIObject> CreateObject(const CCtrlDef& def, CUIObject* parent, CForm* form);
