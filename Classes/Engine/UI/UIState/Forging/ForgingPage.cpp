#include "ForgingPage.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/WorldEffects.h"

static constexpr int kByItself = 4; // the place of what only an automatic making takes

bool Counts(const ForgingData::Material& row, PRICE kind)
{
    return row.kind == kind && row.place != kByItself && (kind != PRICE_Item || Row<_DBC_ITEM_TEMPLATE>(row.item));
}

int64_t SumOf(const ForgingData& price, PRICE kind, bool byItself)
{
    int64_t sum = 0;
    for (const auto& row : price.materials)
        if (row.kind == kind && (row.place == kByItself) == byItself) sum += row.count;
    return sum;
}

std::vector<ItemLine> LinesOf(const CObject_Item& piece)
{
    const auto lines = piece.Lines();
    return {lines.begin(), lines.end()};
}

static bool IsUppermost(const CUIState& window)
{
    constexpr WND forges[] = {WND_EquipForgingExState, WND_EquipStrong, WND_MagicGeneralState, WND_MagicWeapon};
    for (const CForm* form : CForm::Shown())
        if (const CState* owner = form->Owner(); owner && std::ranges::count(forges, owner->GetStateID()))
            return owner == &window;
    return true;
}

// More sharpness is neither success nor failure.
void ShowForgingResult(const CUIState& window, int done)
{
    constexpr int doneSound = 31, failedSound = 32, doneEffect = 8, failedEffect = 9, more = 1;
    const auto& [item, operation, code] = RoleData<ForgingData>().outcome;
    const bool grows = operation == FORGING_StrengthenPhantom || operation == FORGING_StrengthenWings ||
                       operation == FORGING_UpgradeFootprint;
    if ((grows && code == more) || !IsUppermost(window)) return;
    PlaySpecialSound(code == done ? doneSound : failedSound);
    PlayTousleEffect(code == done ? doneEffect : failedEffect, GetHero());
}

bool CForgingPage::MayOpen()
{
    constexpr NOTICE stillRuns{50};
    if (m_Work.runs) Notice(stillRuns);
    return !m_Work.runs;
}

void CForgingPage::Refresh()
{
    if (Chosen() == m_Asked)
        DrawWork();
    else
        AskPrice();
}

void CForgingPage::ForgetPrice() { m_Asked.code = -1; }

void CForgingPage::AskForChosen()
{
    m_Asked = Chosen();
    if (m_Asked.code > 0) ModItem()->Request_GetEquipItemConsume(m_Asked.items, m_Asked.code, m_Asked.choices);
}

void CForgingPage::OnPrice(int command)
{
    m_bPriced = command != 0;
    m_Price = m_bPriced ? RoleData<ForgingData>() : ForgingData();
    DrawWork();
}

CtrlRef CForgingPage::Cost(const char* name) const
{
    const CtrlRef own = Ctrl(name);
    const CUIObject* panel = Ctrl().Control();
    return own || !panel ? own : CtrlRef({panel->Parent()})[name];
}

void CForgingPage::TellIngots(const std::string& text) const
{
    Cost("Static_Need_Gold").Caption(text);
    for (const char* start : {"Button_Start", "Button_Start_Clear", "Button_Shin", "Button_Compose", "Button_Move",
                              "Button_Clear", "Button_Replace"})
        if (m_bPriced && !m_Work.runs) Ctrl(start).Shows(text + tostring(m_Price.result)); // he may stop a run at once
}

void CForgingPage::Order(const std::vector<ForgedItem>& items, int code, const std::vector<int>& choices)
{
    if (!IsAwaited()) ModItem()->Request_OperateEquip(items, code, choices);
}

// A run goes on for the price with which it has begun.
bool CForgingPage::IsAwaited() const { return (m_Asks && !m_Work.runs) || RoleData<ForgingData>().ordered; }
