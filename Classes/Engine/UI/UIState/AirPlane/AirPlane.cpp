#include "AirPlane.h"

#include "AirPlaneView.h"
#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Rand.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/Text.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/AirPlane/AirPlaneData.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Screen.h"

namespace {

constexpr Numbered kOptions{"Static_Item&Button_Item", 1, 4};
constexpr int kHundred = 100; // the last two digits of a score are always 0, and stand there already

AirPlaneData& Data() { return RoleData<AirPlaneData>(); }

} // namespace

CAirPlane::CAirPlane() : CUIState("Dialog_AirPlane") {}
CAirPlane::~CAirPlane() = default;

void CAirPlane::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAirPlane::OnShow},
        {UI_HIDDEN, &CAirPlane::OnHidden},
        {UIEvent::UpdateItem, &CAirPlane::OnItems},
        {CMD_SendAirCurTimes, &CAirPlane::DrawReady},
        {CMD_GetAirPlaneBean, &CAirPlane::DrawReady},
        {CMD_StartPlayAir, &CAirPlane::OnMayStart},
        {CMD_FinishAirPlane, &CAirPlane::OnFinished},
        {CMD_SetAirPlane, &CAirPlane::DrawLanding},
        {Every(1000), &CAirPlane::DrawReady}, // an answer may never have come

        {"Static_RedayStart&Button_Start", UI_CLICK, &CAirPlane::Play, 0},
        {"Static_RedayStart&Button_Leave", UI_CLICK, &CAirPlane::OnClose},
        {"Static_RedayStart&Button_LookTop", UI_CLICK, &CAirPlane::DrawRanking},
        {"Static_RedayStart&Button_Item", UI_CLICK, &CAirPlane::OnOffer},
        {"Static_RedayStart&Button_Finish", UI_CLICK, &CAirPlane::OnFinish},
        {"Static_RedayStart&Button_AddPaper", UI_CLICK, &CAirPlane::OnAddPaper},
        {"Static_Finish&Button_Sure", UI_CLICK, &CAirPlane::OnFinishNow},
        {"Static_Item&Button_Back", UI_CLICK, &CAirPlane::OnBack},
        {"Static_Item&Button_Use", UI_CLICK, &CAirPlane::OnUse},
        {kOptions, UI_CLICK, &CAirPlane::OnOption},
        {"Static_Bean&Button_Bean", UI_CLICK, &CAirPlane::OnBean},

        {"Button_AirPlane", UI_DOWN, &CAirPlane::OnSteer},
        {"Button_AirPlane", UI_MOVE, &CAirPlane::OnSteer},
        {"Button_AirPlane", UI_MOVE_OUT, &CAirPlane::OnSteer},
        {"Button_Bom", UI_CLICK, &CAirPlane::OnBomb},
        {"Button_Stop", UI_CLICK, &CAirPlane::Show, Paused},
        {"Static_Stop&Button_Continue", UI_CLICK, &CAirPlane::GoOn},
        {"Static_Stop&Button_New", UI_CLICK, &CAirPlane::ShowReady},
        {"Static_Stop&Button_Return", UI_CLICK, &CAirPlane::OnClose},

        {"Button_Score&Button_Continue", UI_CLICK, &CAirPlane::DrawRanking},
        {"Button_Top&Button_Leave", UI_CLICK, &CAirPlane::ShowReady},
        {"Button_Top&Button_Play", UI_CLICK, &CAirPlane::ShowReady},
    });
}

void CAirPlane::OnShow()
{
    constexpr NOTICE kNotSafe{24};
    constexpr int kMusic = 99'999;
    if (!m_bOffline && !RoleData<HudData>().inSafeArea) Notice(kNotSafe);
    if (CSoundEngine* sound = CSoundEngine::GetMe()) sound->PlayBackgroundMusic(kMusic, true);
    if (m_View) m_View->detachSelf();
    m_View = stage::Ref<CAirPlaneView>::make(stage::Screen::design());
    CUIObject* sky = Ctrl("Static_Sky").Control();
    if (!sky) {
        sky = Ctrl().Control();
        m_View->z(-1); // behind all that lies in the window but its own background
        for (const char* background : {"Pictrue_black1", "Pictrue_black2"}) Ctrl(background).Set<ATTR_ZORDER>(-2);
    }
    if (sky) {
        m_View->position(sky->toNode({0, 0}));
        sky->attach(m_View);
    }
    ShowReady();
}

// Whatever hides it ends it: nothing goes on unseen or is heard.
void CAirPlane::OnHidden()
{
    m_Screen = Ready;
    m_bAsked = m_bOffline = Data().flies = false;
    m_Answer.End();
    m_Run.reset();
    if (m_View) m_View->detachSelf();
    m_View = nullptr;
    CGamePro_Enter::PlaySceneMusic();
}

void CAirPlane::Show(SCREEN screen)
{
    constexpr unsigned inTheAir = 1 << Flying | 1 << Paused;
    constexpr struct {
        const char* control;
        unsigned screens;
    } parts[] = {{"Static_RedayStart", 1 << Ready}, {"Static_Bean", 1 << Ready | 1 << Landed},
                 {"Button_AirPlane", inTheAir},     {"Button_Stop", 1 << Flying},
                 {"Static_Stop", 1 << Paused},      {"Button_Score", 1 << Landed},
                 {"Button_Top", 1 << Ranking},      {"Static_Item", 0}};
    m_Screen = screen;
    Data().flies = inTheAir >> screen & 1;
    for (const auto& [control, screens] : parts) Ctrl(control).Visible(screens >> screen & 1);
    for (int n = 1; n <= 7; ++n) Ctrl(Numbered{"Num"}[n]).Visible(inTheAir >> screen & 1);
    Ctrl("Button_Bom").Visible(screen == Flying && m_Run->bombs > 0);
    m_Finish.Hide();
    m_Tickets.Hide();
}

// ---- Before he flies.

void CAirPlane::ShowReady()
{
    if (m_View) m_View->Clear();
    m_Run.reset();
    if (!m_bOffline) ModActive()->Request_GetAirPlaneTime();
    Show(Ready);
    DrawReady();
}

void CAirPlane::DrawReady()
{
    const CtrlRef ready = Ctrl("Static_RedayStart");
    ShowDigits(ready, {"TimeNum", 2, 1}, Data().timesLeft);
    ShowDigits(ready, {"PaperNum", 1, 3}, CAirPlaneTickets::Held());
    ready["Button_Start"].Enabled(!m_Answer);
    Ctrl("Static_Item", "Button_Use").Enabled(!m_Answer);
    for (const char* button : {"Button_Item", "Button_Finish"}) ready[button].Enabled(!m_bOffline && !m_Answer);
    ready["Button_LookTop"].Enabled(!m_bOffline && !m_Answer && !Data().ranking.empty());
    for (const char* counted :
         {"Text_Time", "TimeNum1", "TimeNum2", "Text_Paper", "PaperNum1", "PaperNum2", "PaperNum3", "Button_AddPaper"})
        ready[counted].Visible(!m_bOffline);
    Ctrl("Static_Bean", "Button_Bean").Enabled(GetHero() && GetHero()->m_Attrib.nAirPlaneBean > 0);
}

void CAirPlane::OnItems()
{
    m_Tickets.OnTickets();
    DrawReady();
}

void CAirPlane::OnOffer()
{
    Ctrl("Static_Item").Visible(true);
    OnOption(1);
}

void CAirPlane::OnOption(int option)
{
    m_nOption = option;
    Choose(option, kOptions);
}

void CAirPlane::Play(int option)
{
    if (!m_bOffline && m_Tickets.Lacks()) return;
    m_nTaken = option;
    if (m_bOffline) return StartPlay();
    ModActive()->Request_PlayAirPlane(option);
    m_bAsked = true;
    Await();
}

void CAirPlane::Await()
{
    m_Answer.Begin();
    DrawReady();
}

// An answer to what he asked before he left starts nothing.
void CAirPlane::OnMayStart()
{
    if (!std::exchange(m_bAsked, false)) return;
    m_Answer.End();
    Data().mayStart ? StartPlay() : DrawReady();
}

void CAirPlane::OnFinishNow()
{
    if (m_Finish.Finish()) Await();
}

void CAirPlane::OnFinished()
{
    m_Answer.End();
    if (m_Screen == Ready && Data().finished) return ShowReady();
    DrawReady();
}

void CAirPlane::OnBean()
{
    if (GetHero() && GetHero()->m_Attrib.nAirPlaneBean > 0) ModActive()->Request_GetAirPlaneBeanItem();
}

// ---- He flies.

stage::Vec CAirPlane::Corner() const { return {0, convertToWorldSpace({0, 0}, "Dialog_AirPlane").y}; }

void CAirPlane::StartPlay()
{
    const stage::Size screen = stage::Screen::design();
    const float w = Ctrl().Get<ATTR_CX>(), h = Ctrl().Get<ATTR_CY>();
    m_Run.emplace(stage::Size{std::max(screen.w, w), std::min(screen.h, h)},
                  [](int below) { return RandInt(0, below - 1); });
    GoOn();
    DrawPlane();
    DrawScore();
    Ctrl("Button_AirPlane", "Ani_Grid").Play(true);
}

void CAirPlane::GoOn()
{
    m_nStepped = m_nDrawn = GetMSTime();
    Show(Flying);
}

void CAirPlane::Tick()
{
    constexpr int kAsleep = 1'000, kLongest = 100; // milliseconds
    constexpr int kHit = 37;                       // a sound
    // The client has come to the login window meanwhile. It waits behind the game until he has had enough.
    if (m_bOffline && IsFormShow() && IsShowing(WND_LoginState)) Form()->raise();
    if (m_Screen != Flying) return;
    const int64_t now = GetMSTime();
    if (now - m_nStepped > kAsleep || IsCovered()) return Show(Paused);
    m_nStepped = std::max(m_nStepped, now - kLongest); // loading took longer, and he has seen nothing
    m_Run->doubled = Data().doubleScore;
    for (; now - m_nStepped >= CAirPlaneGame::kStep && !m_Run->over; m_nStepped += CAirPlaneGame::kStep) m_Run->Step();
    if (std::exchange(m_Run->heard, false)) PlaySpecialSound(kHit);
    m_View->Pass(float(now - std::exchange(m_nDrawn, now)) / 1'000);
    m_View->Show(*m_Run, float(now - m_nStepped) / CAirPlaneGame::kStep, Corner().y);
    DrawScore();
    if (m_Run->over) Land();
}

// Something else has come up, and he can't see what comes.
bool CAirPlane::IsCovered() const
{
    if (CGameProcedure::IsBackGround() || IsShowing(WND_LoadingState)) return true;
    for (CForm* above : CForm::Shown()) {
        if (above == Form()) return false;
        if (above->Visible() && above->Darkens()) return true;
    }
    return false;
}

void CAirPlane::OnSteer(const Tap& tap)
{
    if (m_Screen != Flying) return;
    m_Run->Steer(tap.at - Corner());
    DrawPlane();
}

void CAirPlane::DrawPlane()
{
    const CtrlRef plane = Ctrl("Button_AirPlane");
    const stage::Box& own = m_Run->own;
    const stage::Vec middle = Corner() + stage::Vec{own.x + own.w / 2, own.y + own.h / 2};
    const stage::Vec half{plane.Get<ATTR_CX>() / 2, plane.Get<ATTR_CY>() / 2};
    plane.Set<ATTR_POS>(convertToNodeSpace(middle, "Dialog_AirPlane") - half);
}

void CAirPlane::OnBomb()
{
    if (m_Screen == Flying) m_Run->Bomb();
}

void CAirPlane::DrawScore()
{
    ShowDigits(Ctrl(), {"Num", 1, 5}, m_Run->score / kHundred);
    Ctrl("Button_Bom").Visible(m_Run->bombs > 0);
    ShowDigits(Ctrl("Button_Bom"), {"BomNum", 1, 2}, m_Run->bombs);
}

// ---- He has landed.

void CAirPlane::Land()
{
    Show(Landed);
    DrawLanding();
    const auto& sent = m_Run->sent;
    if (m_bOffline) return;
    ModActive()->Request_SetAirPlane(m_Run->score, sent[CAirPlaneGame::LargePlane], sent[CAirPlaneGame::MiddlePlane],
                                     sent[CAirPlaneGame::SmallPlane]);
}

void CAirPlane::GetScoreTop() const
{
    if (!m_bOffline) ModActive()->Request_SetAirPlane(0, 0, 0, 0);
}

void CAirPlane::DrawLanding()
{
    constexpr int kPointsABean = 100'000;
    if (m_Screen == Ranking) return DrawRanking(); // he has gone on before the answer came
    if (m_Screen != Landed) return;
    const CtrlRef panel = Ctrl("Button_Score");
    const int64_t score = m_Run->score, counted = m_bOffline ? 0 : score;
    ShowDigits(panel, {"HighNum", 1, 5}, GetHero() ? GetHero()->m_Attrib.nMaxAirPlaneScore / kHundred : 0);
    ShowDigits(panel, {"Num", 1, 5}, score / kHundred);
    ShowDigits(panel, {"GetNum", 1, 6}, counted * GetAirPlaneFactor(m_nTaken) / kHundred);
    ShowDigits(panel, {"BeanNum", 1, 2}, counted / kPointsABean);
    DrawReady();
}

void CAirPlane::DrawRanking()
{
    Show(Ranking);
    int place = 0;
    for (auto [row, flyer] : Ctrl("Button_Top").Fill(Data().ranking, {"Top_", 1, 10})) {
        ++place;
        ShowDigits(row, {"TopNum", 1, 1}, place / 10);
        ShowDigit(row["TopNum"], place % 10);
        row["Text_Name"].Caption(flyer.name);
        ShowDigits(row, {"Num", 1, 5}, ToInt(flyer.score) / kHundred);
    }
}
