#include "Engine/UI/UIPages.h"

#include "ClientNet/Source/KeepSent.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObject.h"

CUIPage::CUIPage(CUIState& window, CtrlPath panel, CtrlPath tab) : CUIPiece(window, panel), m_Panel(panel), m_Tab(tab)
{
    window.Join(*this);
}

void CUIPage::BindAll()
{
    const CCallFunc open(UI_CLICK, m_Window, *this, Binding::Of(&CUIPage::OnTab));
    if (m_Tab.count > 0) m_Window.Ctrl()[m_Tab].Set<ATTR_CALL_FUNC>(&open);
    registerAllCallFunc();
}

void CUIPage::ShowBeside(const CUIPage& open) const
{
    m_Window.Ctrl()[m_Panel].Visible(m_Panel == open.m_Panel); // two may share it
    if (m_Tab.count > 0) m_Window.Ctrl()[m_Tab].Selected(this == &open);
}

void CUIState::OpenPage(CUIPage& page)
{
    if (!page.MayOpen()) return;
    Unmark();
    m_pPage = &page;
    for (const CUIPage* each : m_Pages) each->ShowBeside(page);
    auto& asked = Asked(m_nStateID, true);
    asked.clear();
    const CKeepSent keeps(asked);
    page.Draw();
}

void CUIState::OpenPage(int n)
{
    if (CUIPage** page = At(m_Pages, n)) OpenPage(**page);
}

int CUIState::PageNumber() const { return int(std::ranges::find(m_Pages, m_pPage) - m_Pages.begin()); }

void CHearer::operator()(int value) const
{
    const SParam values[CHandler::kMostValues] = {value};
    m_Handler.invoke(m_Handler, m_Owner, {.values = values});
}

void CAnswer::registerAllCallFunc()
{
    for (const CMD command : m_Brings) Bind({{command, &CAnswer::OnAnswer}});
    Bind({{Every(1000), &CAnswer::Draw}});
}

void CAnswer::Await()
{
    m_Waiting.Begin();
    m_Draw();
}

void CAnswer::OnAnswer()
{
    m_Waiting.End();
    m_Draw();
}

void CInquiry::registerAllCallFunc()
{
    for (const CMD command : m_Answers) Bind({{command, &CInquiry::OnAnswer}});
    Bind({
        {UIEvent::AskAgain, &CInquiry::Ask},
        {Every(1000), &CInquiry::OnWait},
    });
}

void CInquiry::Ask()
{
    std::vector<std::string> sent;
    {
        const CKeepSent keeps(sent); // what the page asks again by itself is nothing that he has chosen
        m_Ask();
    }
    m_nQuestion = sent.empty() ? 0 : Questions::Add(m_Answers);
    m_bWaits = m_nQuestion > 0 || IsToldAnew(); // whom it is about may be told only now
    m_Hear(0);
}

CInquiry::operator bool() const { return m_nQuestion > 0 ? Questions::IsOpen(m_nQuestion) : m_bWaits && IsToldAnew(); }

void CInquiry::OnAnswer(int command)
{
    if (m_nQuestion == 0 || Questions::Answered() != m_nQuestion || Questions::IsDoubtful(m_nQuestion)) return;
    m_bWaits = false;
    m_Hear(command);
}

void CInquiry::OnWait()
{
    if (m_bWaits && m_nQuestion == 0 && IsToldAnew()) return Ask();
    const bool waits(*this); // also again, once the server turns out to be late
    if (waits == m_bWaits) return;
    if (!waits && Questions::IsDoubtful(m_nQuestion)) return Ask();
    m_bWaits = waits;
    m_Hear(0);
}

void CPager::registerAllCallFunc()
{
    Bind({
        {m_Names.before, UI_CLICK, &CPager::OnTurn, -1},
        {m_Names.after, UI_CLICK, &CPager::OnTurn, 1},
        {m_Names.first, UI_CLICK, &CPager::OnFirst},
        {m_Names.last, UI_CLICK, &CPager::OnLast},
        {Swipe(m_Names.swipe), &CPager::OnTurn},
    });
}

int PagesFor(size_t things, int onPage) { return std::max((int(things) + onPage - 1) / onPage, 1); }

void CPager::Set(int page, int count)
{
    m_nPage = std::max(page, 1);
    m_nCount = std::max(count, 1);
    Ctrl()[m_Names.counter].Caption(tostring(m_nPage) + "/" + tostring(m_nCount));
    const bool leads = m_nPage > 1 || m_nCount > 1 || m_Names.first.count > 0;
    for (const CtrlPath& name : {m_Names.before, m_Names.counter, m_Names.after})
        if (name.count > 0) Ctrl()[name].Visible(leads);
    if (m_Names.before.count > 0) Ctrl()[m_Names.before].Enabled(m_nPage > 1);
    if (m_Names.after.count > 0) Ctrl()[m_Names.after].Enabled(m_nPage < m_nCount);
}

void CPager::OnTurn(int by)
{
    const int page = std::min(m_nPage + by, m_nCount); // there may be fewer than before
    if (page >= 1 && page != m_nPage) OpenAt(page);
}

// After a lost line he reads on there.
void CPager::OpenAt(int page)
{
    const CKeepSent keeps(Asked(m_Window.GetStateID(), m_Window.Page()));
    m_nPage = page;
    m_Turn(page);
}

// At an end there is nothing to take away or to add.
static void Light(const CtrlRef& window, const AmountNames& names, bool less, bool more)
{
    window[names.less].Enabled(less);
    window[names.more].Enabled(more);
    if (names.most.count > 0) window[names.most].Enabled(more);
}

void CAmount::registerAllCallFunc()
{
    Bind({
        {m_Names.less, UI_CLICK, &CAmount::OnStep, -1},
        {m_Names.more, UI_CLICK, &CAmount::OnStep, 1},
        {m_Names.edit, UI_TEXT_CHANGED, &CAmount::OnTyped},
        {m_Names.edit, UI_KEYBOARD_HIDDEN, &CAmount::OnTypedAll},
        {m_Names.most, UI_CLICK, &CAmount::OnMost},
    });
}

void CAmount::Start(int least, int most, int step) { StartAt(least, least, most, step); }

void CAmount::StartAt(int value, int least, int most, int step)
{
    m_nLeast = least;
    m_nMost = std::max(least, most);
    m_nStep = step;
    Set(value);
}

void CAmount::Set(int64_t value)
{
    const int before = m_nValue;
    m_nValue = m_nTyped = int(std::clamp<int64_t>(value, m_nLeast, m_nMost));
    Ctrl()[m_Names.edit].Caption(m_nValue);
    Light(Ctrl(), m_Names, m_nValue > m_nLeast, m_nValue < m_nMost);
    if (m_nValue != before) m_Changed(m_nValue);
}

// While one types, only the most is enforced: the first digit of a number may be too little.
void CAmount::OnTyped()
{
    const int typed = Ctrl()[m_Names.edit].Number();
    if (typed > m_nMost) return Set(m_nMost);
    m_nTyped = typed;
    const int before = std::exchange(m_nValue, std::max(typed, m_nLeast));
    Light(Ctrl(), m_Names, m_nValue > m_nLeast, m_nValue < m_nMost);
    if (m_nValue != before) m_Changed(m_nValue);
}

void CAnswers::registerAllCallFunc()
{
    for (auto& [x, button] : m_Places) x = Ctrl(button).Get<ATTR_X>();
    std::ranges::sort(m_Places);
}

void CAnswers::Centre() const
{
    const auto isShown = [this](const auto& place) { return Ctrl(place.second).template Get<ATTR_VISIBLE>(); };
    const auto shown = std::ranges::count_if(m_Places, isShown);
    const float first = m_Places.front().first, last = m_Places.back().first;
    const float apart = (last - first) / float(std::max<size_t>(m_Places.size() - 1, 1));
    float x = (first + last - apart * float(shown - 1)) / 2;
    for (const auto& place : m_Places | std::views::filter(isShown))
        Ctrl(place.second).Set<ATTR_X>(std::exchange(x, x + apart));
}

// The page's own list, or one that the window has for all its pages: whoever opens that fills it, and hears its taps.
static CtrlRef ListOf(const CtrlRef& page, const CUIState& window, const CtrlPath& list)
{
    const CtrlRef own = page[list];
    return own ? own : window.Ctrl()[list];
}

static bool LiesIn(const CtrlRef& list, const CtrlRef& touched)
{
    const CUIObject* at = touched.Control();
    while (at && at != list.Control()) at = at->Parent();
    return at;
}

void CChooser::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CChooser::Show, false},
        {m_Names.button, UI_CLICK, &CChooser::OnButton},
        {UI_CLICK, &CChooser::OnRow},
        {Outside(m_Names.list), UI_DOWN, &CChooser::OnElse},
    });
}

// The button closes it by itself.
void CChooser::OnElse(const Tap& tap)
{
    if (m_bShown && tap.part != m_Names.button.names[size_t(m_Names.button.count - 1)]) Show(false);
}

void CChooser::Show(bool shown)
{
    m_bShown = shown && !m_Choices.empty();
    const CtrlRef list = ListOf(Ctrl(), m_Window, m_Names.list);
    if (m_bShown) {
        if (m_Names.place && !Ctrl()[m_Names.list]) list.Set<ATTR_POS>(*m_Names.place);
        for (auto [row, choice] : list.Fill(m_Choices)) row[m_Names.item].Caption(choice.text);
    }
    list.Visible(m_bShown);
}

void CChooser::Clear()
{
    Show(false);
    m_Choices.clear();
    m_nValue = 0;
    Ctrl()[m_Names.label].Caption("");
}

void CChooser::Add(std::string_view text, int value) { m_Choices.emplace_back(std::string(text), value); }

void CChooser::Choose(int value)
{
    const auto choice = std::ranges::find(m_Choices, value, &Choice::value);
    if (choice == m_Choices.end()) return;
    Show(false);
    m_nValue = value;
    Ctrl()[m_Names.label].Caption(choice->text);
    m_Chosen(value);
}

void CChooser::OnRow(const Tap& tap)
{
    if (!m_bShown || !LiesIn(ListOf(Ctrl(), m_Window, m_Names.list), tap.ctrl)) return;
    if (const Choice* choice = At(m_Choices, tap.index)) Choose(choice->value);
}

void CHints::registerAllCallFunc() { Bind({{Every(500), &CHints::Swing}}); }

void CHints::Hide()
{
    for (const SHint& hint : m_Hints) Ctrl(hint.name).Visible(false);
}

void CHints::Swing()
{
    for (auto& [name, aside] : m_Hints) {
        const CtrlRef hint = Ctrl(name);
        if (!hint.Get<ATTR_VISIBLE>()) continue;
        aside = !aside;
        hint.Set<ATTR_POS>(hint.Get<ATTR_POS>() + m_Swing * (aside ? 1.0f : -1.0f));
    }
}
