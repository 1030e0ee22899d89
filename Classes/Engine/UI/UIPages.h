// What windows are put together from: pages, and small groups of controls that always work alike. Each is a member that
// binds itself: CPager m_Pages{*this, &CFactionEventState::AskPage};
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

// One tab of a large window, in files of its own. Its replies and events count while it is open.
class CUIPage : public CUIPiece {
public:
    CUIPage(CUIState& window, CtrlPath panel, CtrlPath tab = {}); // a tap on the tab opens it
    virtual void Draw() = 0;                                      // when it is opened
    virtual bool MayOpen() { return true; }                       // else it says why not, and the other one stays
    bool IsOpen() const override { return m_Window.Page() == this; }
    void ShowBeside(const CUIPage& open) const;

protected:
    void BindAll() override;

private:
    void OnTab() { m_Window.OpenPage(*this); }
    const CtrlPath m_Panel, m_Tab;
};

// The member of the owner that hears of a new value, or that something has changed.
class CHearer {
public:
    template <class W, class B, class... V>
    CHearer(W& owner, void (B::*member)(V...)) : m_Owner(owner),
                                                 m_Handler(Binding::Of(member))
    {
        static_assert(std::derived_from<W, B>);
    }
    void operator()(int value = 0) const;

private:
    CUIPiece& m_Owner;
    const CHandler m_Handler;
};

// "2/5" between two buttons, perhaps with those to both ends, and over what a swipe turns too.
struct PagerNames {
    CtrlPath before = "Button_PrevPage", after = "Button_NextPage", counter = "Text_Counter";
    CtrlPath first = {}, last = {}, swipe = {};
};
int PagesFor(size_t things, int onPage); // at least 1
class CPager : public CUIPiece {
public:
    template <class W, class B>
    CPager(W& owner, void (B::*turn)(int page), PagerNames names = {})
        : CUIPiece(owner, {}),
          m_Names(names),
          m_Turn(owner, turn)
    {}
    void Set(int page, int count); // both at least 1; "1/1" isn't shown, and no arrow that leads nowhere is lit
    void OnTurn(int by);

private:
    void registerAllCallFunc() override;
    void OnFirst() { OpenAt(1); } // asked for anew when it is there already
    void OnLast() { OpenAt(m_nCount); }
    void OpenAt(int page);
    const PagerNames m_Names;
    const CHearer m_Turn;
    int m_nPage = 1, m_nCount = 1;
};

// The answers that stand side by side below a question. Those that there are stand in the middle.
class CAnswers : public CUIPiece {
public:
    CAnswers(CUIPiece& owner, std::initializer_list<const char*> buttons) : CUIPiece(owner, {})
    {
        for (const char* button : buttons) m_Places.emplace_back(0.0f, button);
    }
    void Centre() const; // once it is known which are visible

private:
    void registerAllCallFunc() override;
    std::vector<std::pair<float, std::string_view>> m_Places; // from the left, as the layout has them
};

// A number between limits: with minus, plus and the most, or typed.
struct AmountNames {
    CtrlPath edit, less, more, most = {};
};
class CAmount : public CUIPiece {
public:
    template <class W, class B>
    CAmount(W& owner, AmountNames names, void (B::*changed)(int value))
        : CUIPiece(owner, {}),
          m_Names(names),
          m_Changed(owner, changed)
    {}
    void Start(int least, int most, int step = 1); // with the least
    void StartAt(int value, int least, int most, int step = 1);
    int Value() const { return m_nValue; }
    int Shown() const { return m_nTyped; } // while one types it may still be less than the least

private:
    void registerAllCallFunc() override;
    void Set(int64_t value);
    void OnStep(int steps) { Set(int64_t(m_nValue) + int64_t(steps) * m_nStep); }
    void OnMost() { Set(m_nMost); }
    void OnTyped();
    void OnTypedAll() { Set(m_nTyped); }
    const AmountNames m_Names;
    const CHearer m_Changed;
    int m_nLeast = 0, m_nMost = 0, m_nStep = 1, m_nValue = 0;
    int m_nTyped = 0;
};

// A list behind a button. The label says what is chosen; a row says it in its item.
struct ChooserNames {
    CtrlPath button, list, label;
    std::optional<stage::Vec> place = {}; // of the list, where a layout has one for all pages of the window
    std::string_view item = "ButtonName";
};
class CChooser : public CUIPiece {
public:
    template <class W, class B>
    CChooser(W& owner, ChooserNames names, void (B::*chosen)(int value))
        : CUIPiece(owner, {}),
          m_Names(names),
          m_Chosen(owner, chosen)
    {}
    void Clear();
    void Add(std::string_view text, int value);
    void Choose(int value); // as a tap does; nothing happens when there is none of this value
    int Value() const { return m_nValue; }

private:
    void registerAllCallFunc() override;
    void OnButton() { Show(!m_bShown); }
    void OnRow(const Tap& tap);
    void OnElse(const Tap& tap);
    void Show(bool shown);
    struct Choice {
        std::string text;
        int value = 0;
    };
    const ChooserNames m_Names;
    const CHearer m_Chosen;
    std::vector<Choice> m_Choices;
    int m_nValue = 0;
    bool m_bShown = false;
};

// An answer that decides on the next deed: what he gets, or what the next step costs. The window draws grey what would
// ask again until he has seen it; and it may never come.
class CAnswer : public CUIPiece {
public:
    template <class W, class B>
    CAnswer(W& owner, std::initializer_list<CMD> brings, void (B::*draw)())
        : CUIPiece(owner, {}),
          m_Brings(brings),
          m_Draw(owner, draw)
    {}
    void Await();
    void End() { m_Waiting.End(); }
    explicit operator bool() const { return bool(m_Waiting); } // it is awaited

private:
    void registerAllCallFunc() override;
    void Draw() { m_Draw(); }
    void OnAnswer();
    const std::vector<CMD> m_Brings;
    const CHearer m_Draw;
    Waiting m_Waiting;
};

// What is told beside his choice, such as its price: one member of the page asks for what is chosen now, if anything
// is. The page runs it when it opens, when he chooses something else and when a deed has changed the thing; by itself
// it runs when the line is back and on a new day. The other member hears of each question, with 0, so that nothing
// older stays in sight, and then of its answer, with the command that brings it; or with 0 again, when none comes.
// Until then nothing can be started.
class CInquiry : public CUIPiece {
public:
    template <class W, class B, class C, class... V>
    CInquiry(W& owner, std::initializer_list<CMD> answers, void (B::*ask)(), void (C::*hear)(V...))
        : CUIPiece(owner, {}),
          m_Owner(owner),
          m_Answers(answers),
          m_Ask(owner, ask),
          m_Hear(owner, hear)
    {}
    void Ask();
    explicit operator bool() const; // the answer is awaited
    bool IsOpen() const override { return m_Owner.IsOpen(); }

private:
    void registerAllCallFunc() override;
    void OnAnswer(int command);
    void OnWait();
    const CUIPiece& m_Owner;
    const std::vector<CMD> m_Answers;
    const CHearer m_Ask, m_Hear;
    int m_nQuestion = 0;
    bool m_bWaits = false; // the page has been drawn so
};

// Arrows that point somewhere. Each swings as long as it is seen.
class CHints : public CUIPiece {
public:
    CHints(CUIPiece& window, std::initializer_list<const char*> names, stage::Vec swing)
        : CUIPiece(window, {}),
          m_Swing(swing)
    {
        for (const char* name : names) m_Hints.push_back({name});
    }
    void Hide();

private:
    void registerAllCallFunc() override;
    void Swing();
    struct SHint {
        const char* name;
        bool aside = false;
    };
    std::vector<SHint> m_Hints;
    const stage::Vec m_Swing;
};
