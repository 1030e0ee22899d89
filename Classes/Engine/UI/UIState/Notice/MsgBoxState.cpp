#include "MsgBoxState.h"

#include "ClientNet/Source/Requests.h"
#include "Engine/Base/Records/MsgBox.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/KnownItems.h"
#include "Stage/Log.h"

namespace {

constexpr int kLastReserved = 20000; // smaller numbers are those of windows
constexpr float kAlone = 190;        // where a single button stands

// What the types of the table look like.
struct Look {
    FORM form;
    bool hasOK = true, hasCancel = true;
};
constexpr Look kLooks[] = {
    {FORM_MsgBoxEnterCancel, true, false},
    {FORM_MsgBoxEnterCancel},
    {FORM_MsgBoxEnterCancelInput, true, false},
    {FORM_MsgBoxEnterCancelInput},
    {FORM_MsgBoxCheckEx}, // the tick means: don't ask again
    {FORM_MsgBoxProgressEnterCancel, true, false},
    {FORM_MsgBoxProgressEnterCancel},
    {FORM_MsgBoxProgressEnterCancel, false, true}, // no answer is a yes
    {FORM_MsgBoxCheckEx},                          // the tick is part of the answer
};
constexpr int kNotAgain = 5, kTicked = 9;

const Look* LookOf(int type) { return type >= 1 && type <= int(std::size(kLooks)) ? &kLooks[type - 1] : nullptr; }
std::string_view OrNothing(std::string_view text) { return text == "NULL" ? "" : text; }

// Somebody waits for a no, too, or it is said only once: another one doesn't take its place.
bool CountsAlone(BOX id)
{
    constexpr BOX saidOnce[] = {BOX_Warning, BOX_Wedding, BOX_MasterCalls, BOX_GuildCalls, BOX_UnionEnded};
    return std::ranges::count(saidOnce, id) > 0 || G_UICallBackFunc(GetMsgBoxInfo(id)->onCancel);
}

// Used up or given away meanwhile. After a lost line it may only be still to come.
bool HasGone(int64_t thing) { return thing > 0 && !FindItem(thing) && !IsToldAnew(); }

std::string_view GetMsgBoxButtonPicture(int id)
{
    const auto* row = Row<_DBC_MSG_BOX_BUTTON>(id);
    return row ? std::string_view(row->picture) : "";
}

} // namespace

void CMsgBoxState::registerAllCallFunc()
{
    Bind({
        {"Button_Enter", UI_CLICK, &CMsgBoxState::OnEnter},
        {"Button_Cancel", UI_CLICK, &CMsgBoxState::OnCancel},
        {"Progress", UI_FINISHED, &CMsgBoxState::OnEnter},
        {"Button_Check", UI_CLICK, &CMsgBoxState::OnClickCheck},
        {UIEvent::UpdateItem, &CMsgBoxState::OnItems},
    });
}

void CMsgBoxState::CreateBox(BOX id, std::string text, Values answer, int64_t thing)
{
    if (!GetMsgBoxInfo(id)) return stage::Log::line("not find the box , the box id = %d", id);
    if (IsNoShowAgain(id)) return stage::Log::line("the check already select no show again ");
    const auto isSame = [&](const CMsgBox& box) { return box.id == id && (box.text == text || !CountsAlone(id)); };
    if (IsFormShow() && isSame(m_Box) && id != BOX_VipLevel) return stage::Log::line("the check showing------");
    std::erase_if(m_Queue, isSame);
    if (!NGuideMgr()->CreateOtherGuide(GUIDE_MsgBox, id)) return;
    CMsgBox& box = m_Queue.emplace_back(id, std::move(text), thing);
    std::copy_n(answer.begin(), std::min(answer.size(), std::size(box.answer)), box.answer);
    stage::Log::line(" ---------------create msgbox %d", id);
}

void CMsgBoxState::ShowBox(BOX id)
{
    const auto asked = std::ranges::find(m_Queue, id, &CMsgBox::id);
    if (m_Box.id != id) {
        if (asked == m_Queue.end()) return ShowBoxEnd(id); // a later request has been answered already
        m_Box = std::move(*asked);
        m_Queue.erase(asked);
    }
    if (HasGone(m_Box.thing)) return ShowBoxEnd(id);
    const auto* row = GetMsgBoxInfo(id);
    const Look* look = row ? LookOf(row->type) : nullptr;
    if (id <= kLastReserved)
        stage::Log::line("delete invaild msg box the box id %d", id);
    else if (!row)
        stage::Log::line("Not Find MSGBOX ID %d ", id);
    else if (!look)
        stage::Log::line("Invaild Msgbox type , not find!!");
    if (id <= kLastReserved || !look) return ShowBoxEnd(id);

    RemoveForm();
    SetForm(look->form);
    stage::Log::line("------------Show msg box %d", id);
    ShowForm();
    Fill(*row);
    if (row->once > 0) m_NotAgain.insert(id);
}

void CMsgBoxState::OnItems()
{
    if (HasGone(m_Box.thing)) Withdraw(m_Box.id);
}

// Of one that waits its guide ends when its turn comes.
void CMsgBoxState::Withdraw(BOX id)
{
    std::erase_if(m_Queue, [&](const CMsgBox& box) { return box.id == id; });
    if (m_Box.id != id) return;
    HideForm();
    ShowBoxEnd(id);
}

void CMsgBoxState::Fill(const _DBC_MSG_BOX& row)
{
    const CtrlRef ok = Ctrl("Button_Enter"), cancel = Ctrl("Button_Cancel");
    ok.Set<ATTR_PIC_TITLE>(GetMsgBoxButtonPicture(row.okPicture));
    cancel.Set<ATTR_PIC_TITLE>(GetMsgBoxButtonPicture(row.cancelPicture));
    if (const Look* look = LookOf(row.type); !look->hasOK || !look->hasCancel) {
        (look->hasOK ? ok : cancel).Set<ATTR_X>(kAlone);
        (look->hasOK ? cancel : ok).Visible(false);
    }
    Ctrl("Button_Close").Visible(row.closable > 0);

    Ctrl("Static_title").Caption(row.title);
    const CtrlRef view = Ctrl("View_Msg"), body = (view ? view : Ctrl())["StaticText_Content"];
    body.Set<ATTR_ALIGNMENT_H>(row.alignH);
    body.Set<ATTR_ALIGNMENT_V>(row.alignV);
    body.Text(m_Box.text);

    Ctrl("Edit_Input").Set<ATTR_TEXT_LIMIT>(row.inputLimit);
    Ctrl("Edit_Input").Set<ATTR_EDIT_TYPE>(row.inputKind);
    Ctrl("Progress").Set<ATTR_ANI_SPEED>(row.countdown);
    Ctrl("Progress").Play(true);
    if (row.type == kNotAgain) Ctrl("StaticText_Waring").Text(OrNothing(row.second));
    if (row.type == kTicked) Ctrl("StaticText_Content1").Caption(OrNothing(row.second));
    Ctrl("Button_Check&Pic_Check").Visible(row.ticked > 0);
}

SParam CMsgBoxState::Answer() const
{
    const auto* row = GetMsgBoxInfo(m_Box.id);
    if (row && row->type == kTicked) return IsTicked();
    const CtrlRef input = Ctrl("Edit_Input");
    return input ? SParam(input.Caption()) : m_Box.answer[3];
}

void CMsgBoxState::OnEnter()
{
    const CMsgBox box = m_Box; // the answer may lead anywhere
    const auto* row = GetMsgBoxInfo(box.id);
    if (!row) {
        stage::Log::line("Not Find MSGBOX ID %d ", box.id);
        ShowBoxEnd(box.id);
        return HideForm();
    }
    const bool isTicked = IsTicked();
    const SParam answer = Answer();
    HideForm();
    const CTapped tap(box.asked);
    if (const CCallBack* call = G_UICallBackFunc(row->onOK)) {
        if (row->type == kNotAgain && row->once <= 0)
            isTicked ? void(m_NotAgain.insert(box.id)) : void(m_NotAgain.erase(box.id));
        (*call)(box.answer[0], box.answer[1], box.answer[2], answer);
    }
    ShowBoxEnd(box.id);
}

void CMsgBoxState::OnCancel()
{
    const CMsgBox box = m_Box;
    const auto* row = GetMsgBoxInfo(box.id);
    if (!row || row->onCancel.empty()) stage::Log::line("Not Find MSGBOX ID %d ", box.id);
    if (const CCallBack* call = row ? G_UICallBackFunc(row->onCancel) : nullptr)
        (*call)(box.answer[0], box.answer[1], box.answer[2], box.answer[3]);
    ShowBoxEnd(box.id);
    HideForm();
}

void CMsgBoxState::OnClose()
{
    const BOX id = m_Box.id;
    if (id == BOX_AttackGuard) Callbacks::OnCancleAttackShouWei(m_Box.answer[0]);
    HideForm();
    ShowBoxEnd(id);
}

bool CMsgBoxState::IsTicked() const { return Ctrl("Button_Check&Pic_Check").Get<ATTR_VISIBLE>(); }
void CMsgBoxState::OnClickCheck() { Ctrl("Button_Check&Pic_Check").Visible(!IsTicked()); }

void CMsgBoxState::ShowBoxEnd(BOX id)
{
    Ctrl("Edit_Input").Caption("");
    m_Box = {};
    NGuideMgr()->OnEvent(id);
}
