// The base of every window: its layout, how it comes and goes, and what every window does by itself.
#pragma once
#include "Engine/UI/UIPiece.h"

class CForm;
class CUIPage;
class CUIEventRecordDelegate;

// What is bound to a window as a whole.
class CState {
public:
    CState();
    virtual ~CState();

    void registerCallFunc(const CCallFunc& binding);                        // the last one a piece has for an event
    void registerCallFunc(const CCallFunc& binding, const CtrlPath& watch); // for events from anywhere else
    void removeAllCallFunc();
    void excuteCallFunc(const UIEventEx& event);
    virtual void BindAll() = 0; // whenever the layout has been built

    CForm* Form() const;
    void SetFormPointer(const stage::Ref<CForm>& form);
    WND GetStateID() const { return m_nStateID; }
    // A tap just after it has come was meant for what was there before. That counts in what asks or comes up by itself,
    // and where one tap may cost something.
    virtual bool MustBeRead() const { return false; }
    virtual bool OnlyTells() const { return false; } // nothing in it is touched: fingers are for what lies below it
    virtual void DrawNews() {}                       // that have come since the last step
    int64_t ShownAt() const { return m_nShownAt; }   // as GetMSTime counts
    static void setEventRecordDelegate(CUIEventRecordDelegate* delegate);
    static CUIEventRecordDelegate* m_pEventRecordDelegate;

protected:
    void SetSubject(std::initializer_list<SParam> subject); // for the next UI_SHOWN
    WND m_nStateID = WND_All;                               // none yet

private:
    struct Bindings;
    std::unique_ptr<Bindings> m_pBindings;
    int64_t m_nShownAt = 0;
};

class CUIState : public CState, public CUIPiece {
public:
    explicit CUIState(CtrlPath root = {});
    ~CUIState() override;

    void BindAll() final;
    void registerAllCallFunc() override {} // the window's own bindings; they come before those of every window

    virtual void Initial(WND id, FORM form);
    virtual void Release() { HideForm(); }
    virtual void ShowForm();
    virtual void HideForm();
    void HideOnceSaid(); // with a request, unless nobody could hear it: he says it again, with all that he has typed
    virtual void Tick() {}
    virtual void OnClose() { HideForm(); }
    virtual bool ComesBack() const { return false; } // he can't open it himself: whatever hides it, it comes back

    void SetForm(FORM form) { m_nForm = form; }
    void CreateForm();  // seen as far as its layout says so
    void PreLoadForm(); // not seen
    void RemoveForm();
    void ReLoadForm();
    bool IsExistForm() const { return Form(); }
    bool IsFormShow() const;
    int Layout() const { return m_nLayouts; }            // counts the layouts that were built
    void ShowFor(std::initializer_list<SParam> subject); // see Open
    void OpenPage(CUIPage& page);                        // it alone, if it may
    void OpenPage(int n);                                // from 0, as the window has them
    const CUIPage* Page() const { return m_pPage; }      // null while it is hidden
    int PageNumber() const;
    void OnTurnPage(int by) { OpenPage(PageNumber() + by); } // for a Swipe
    void OnItem(const Tap& tap);                             // marks the touched item alone and shows its tooltip
    void Mark(const CtrlRef& item); // it alone glints, until another page opens or the window goes
    void Mark(const Tap& tap) { Mark(tap.ctrl); }
    void Unmark() { Mark(CtrlRef()); }

    void Step(); // what came since the last one, and Tick
    void DrawNews() override;

    // Controls by their names from the layout's root, attributes by number: for code that takes them from data.
    template <class... N> void SetAttr(CTRL_ATTRIB attrib, const SParam& value, const N&... names)
    {
        SetAttr(attrib, value, {std::string_view(names)...});
    }
    template <class... N> SParam GetAttr(CTRL_ATTRIB attrib, const N&... names) const
    {
        return FromForm({std::string_view(names)...}).GetAttrib(attrib);
    }
    template <class... N> stage::Vec convertToWorldSpace(stage::Vec point, const N&... names) const
    {
        return ToWorld(point, FromForm({std::string_view(names)...}));
    }
    template <class... N> stage::Vec convertToNodeSpace(stage::Vec point, const N&... names) const
    {
        return ToNode(point, FromForm({std::string_view(names)...}));
    }

    // What has come from the server or another window; it reaches the window also while it is closed.
    void Hear(UIEvent event, const SParam (&values)[kEventValues]);
    const std::vector<EventRow>& Heard() const { return m_Heard; }
    std::vector<int> Replies() const; // the commands and records that it waits for
    void HearWhileShown(CUIPiece& piece, const BindRow& row);
    void Join(CUIPiece& piece) { m_Pieces.push_back(&piece); }
    void Join(CUIPage& page) { m_Pages.push_back(&page); }

protected:
    void OnEvent(std::initializer_list<EventRow> rows) { m_Heard.insert(m_Heard.end(), rows); }

    void OnTouchUpNoCtrl();
    void OnKeyPadBack();
    void OnKeyPadMenu();
    void OnError(std::string_view text);
    void OnPlaySound(int sound);

private:
    bool Build(); // there is a form
    using Names = std::initializer_list<std::string_view>;
    void SetAttr(CTRL_ATTRIB attrib, const SParam& value, Names names);
    CtrlRef FromForm(Names names) const;
    static stage::Vec ToWorld(stage::Vec point, const CtrlRef& ctrl);
    static stage::Vec ToNode(stage::Vec point, const CtrlRef& ctrl);

    FORM m_nForm = FORM_None;
    int m_nLayouts = 0;
    std::vector<EventRow> m_Heard;

    struct CNews {
        CUIPiece* piece;
        UIEvent event; // None: time
        int command, period;
        CHandler handler;
        bool waits = false;
        int64_t due = 0;
    };
    void Run(size_t news, const CCallArgs& args);
    std::vector<CNews> m_News; // that count while it is shown
    std::vector<CUIPiece*> m_Pieces;
    std::vector<CUIPage*> m_Pages;
    CUIPage* m_pPage = nullptr;
    CtrlRef m_Marked;
};
