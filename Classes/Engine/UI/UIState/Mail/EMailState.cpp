#include "EMailState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Mail/Mailbox.h"

namespace {

constexpr int kUnread = 70000, kRead = 70001; // pictures

Mailbox& Box() { return RoleData<Mailbox>(); }

const EMail_Detail* MailOf(int64_t id)
{
    const auto mail = std::ranges::find(Box(), id, &EMail_Detail::id);
    return mail != Box().end() ? &*mail : nullptr;
}

bool IsRead(const EMail_Detail& mail) { return (mail.state & EMail_Detail::Read) != 0; }

std::vector<ItemLook> AttachmentsOf(const EMail_Detail& mail)
{
    std::vector<ItemLook> looks;
    for (const auto& [award, item, count] : mail.attachments)
        looks.push_back(LookOfAward(award, item, award == 0 ? count : 0));
    for (const ItemRow& item : mail.items) looks.push_back(LookOf(FindIn(RoleData<KnownItems>().eMailItems, item.id)));
    return looks;
}

} // namespace

void CEMailState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CEMailState::OnShow},
        {UI_HIDDEN, &CEMailState::OnHidden},
        {CMD_SendEmailMsg, &CEMailState::SetEMailList},
        {CMD_UpdataEmailOpFlag, &CEMailState::DoSomethingByOptType},
        {"Static_Left&EMail_List", UI_CLICK, &CEMailState::ClickSingleEMail},
        {"Static_Left&Button_SelectAll", UI_CLICK, &CEMailState::SelectAllEMail},
        {"Static_Left&Button_Delete", UI_CLICK, &CEMailState::WillDelect},
        {"Static_Right&Static_ModeTwo&Button_GetItem", UI_CLICK, &CEMailState::CollectItem},
        {"Static_Right&Static_ModeTwo&Annex_List", UI_CLICK, &CEMailState::OnClickEMailItem},
    });
}

void CEMailState::OnShow()
{
    m_Old.clear();
    for (const EMail_Detail& mail : Box())
        if (IsRead(mail)) m_Old.insert(mail.id);
    SetEMailList();
    const bool hasNews = std::exchange(Box().hasNews, false), hasLess = std::exchange(Box().hasLess, false);
    if (hasNews || hasLess || !MailOf(m_nShown)) return ChooseTop();
    Ctrl("Static_Left", "EMail_List").Set<ATTR_OFFSET_Y>(m_fOffset);
}

void CEMailState::OnHidden() { m_fOffset = Ctrl("Static_Left", "EMail_List").Get<ATTR_OFFSET_Y>(); }

// Those that he hadn't read rise above the others.
void CEMailState::SetEMailList()
{
    auto read = Box().begin(); // where the next one that he has read goes
    for (auto mail = read; mail != Box().end(); ++mail)
        if (m_Old.contains(mail->id)) std::rotate(read++, mail, mail + 1);
    if (const EMail_Detail* chosen = MailOf(m_nChosen); chosen && IsToldAnew() && m_nShown != m_nChosen)
        return Choose(chosen); // nobody may have heard of it
    Draw();
}

void CEMailState::Draw()
{
    ShowLeftList();
    ShowEMailMajor();
}

void CEMailState::ShowLeftList()
{
    const CtrlRef left = Ctrl("Static_Left");
    left["Pic_NumBG"]["Text_Des"].Caption(tostring(Box().size()) + "/20");
    for (const char* button : {"Button_SelectAll", "Button_Delete"}) left[button].Enabled(!Box().empty());
    left["Pic_Empty"].Visible(Box().empty());
    for (auto [row, mail] : left["EMail_List"].Fill(Box() | std::views::reverse)) {
        const CtrlRef button = row["EMail_Button"], brief = button["EMail_Briefly"];
        button["Check_Button"].Checked(m_Selected.contains(mail.id), "Pic_Check");
        brief.Pic(IsRead(mail) ? kRead : kUnread);
        brief.Selected(mail.id == m_nChosen);
        brief["Text_Send"].Caption(mail.sender);
        brief["Text_Title"].Caption(mail.title);
        brief["Text_Time"].Caption(ParseTime(mail.sent));
        brief["Text_Overdue"].Caption(mail.keptUntil > 0 ? "保留至：" + ParseTime(mail.keptUntil) : "永久保留");
    }
}

void CEMailState::ShowEMailMajor()
{
    Unmark();
    static const EMail_Detail none;
    const EMail_Detail* shown = MailOf(m_nShown);
    const EMail_Detail& mail = shown ? *shown : none;
    const CtrlRef right = Ctrl("Static_Right"), plain = right["Static_ModeOne"], full = right["Static_ModeTwo"];
    right["Text_Consignee"].Caption(mail.sender);
    right["Text_Time"].Caption(shown ? ParseTime(mail.sent) : "");
    right["Text_Theme"].Caption(mail.title);
    plain.Visible(!mail.hasAttachments);
    full.Visible(mail.hasAttachments != 0);
    (mail.hasAttachments ? full : plain)["EMail_Content"]["Content"].Text(mail.content);
    if (!mail.hasAttachments) return;
    for (auto [row, look] : full["Annex_List"].Fill(AttachmentsOf(mail)))
        ShowItem(row["Item_Button"], look, {"Pic_Grid", "Text_Num"});
    full["Button_GetItem"].Enabled(!(mail.state & EMail_Detail::Taken));
}

// An unread one is shown when the server has heard of it.
void CEMailState::Choose(const EMail_Detail* mail)
{
    m_nChosen = mail ? mail->id : 0;
    if (mail && !IsRead(*mail))
        ModActive()->Request_UpdataEmailOpFlag(MAIL_Read, {mail->id});
    else
        ShowChosen();
    Draw();
}

void CEMailState::ChooseTop()
{
    Choose(Box().empty() ? nullptr : &Box().back()); // the newest one
    Ctrl("Static_Left", "EMail_List").ToTop();
}

void CEMailState::ShowChosen()
{
    if (std::exchange(m_nShown, m_nChosen) == m_nChosen) return;
    for (const char* mode : {"Static_ModeOne", "Static_ModeTwo"}) Ctrl("Static_Right", mode, "EMail_Content").ToTop();
    Ctrl("Static_Right", "Static_ModeTwo", "Annex_List").ToTop();
}

void CEMailState::DoSomethingByOptType()
{
    if (std::exchange(Box().hasLess, false)) {
        SetEMailList();
        const int64_t then = std::exchange(m_nReadThen, 0);
        const bool hasTurned = then != 0 && then != m_nChosen && MailOf(m_nChosen); // to another one, since he asked
        return hasTurned ? void() : ChooseTop();
    }
    if (const EMail_Detail* mail = MailOf(m_nChosen); mail && IsRead(*mail)) ShowChosen();
    Draw();
}

void CEMailState::ClickSingleEMail(const Tap& tap)
{
    const EMail_Detail* mail = At(Box(), int(Box().size()) - 1 - tap.index);
    if (!mail) return;
    if (tap.part == "EMail_Briefly") return Choose(mail);
    if (tap.part != "Check_Button") return;
    if (!m_Selected.erase(mail->id)) m_Selected.insert(mail->id);
    ShowLeftList();
}

void CEMailState::SelectAllEMail()
{
    for (const EMail_Detail& mail : Box()) m_Selected.insert(mail.id);
    ShowLeftList();
}

void CEMailState::WillDelect()
{
    constexpr auto isFull = [](const EMail_Detail& mail) {
        return mail.hasAttachments && !(mail.state & EMail_Detail::Taken);
    };
    m_nReadThen = m_nChosen;
    std::vector<int64_t> mails;
    bool keeps = false;
    for (const EMail_Detail& mail : Box()) {
        if (!m_Selected.contains(mail.id)) continue;
        if (isFull(mail))
            keeps = true;
        else
            mails.push_back(mail.id);
    }
    if (keeps) ShowClientNotice("请先领取附件");
    if (!keeps || !mails.empty()) ModActive()->Request_UpdataEmailOpFlag(MAIL_Delete, mails);
}

void CEMailState::CollectItem()
{
    if (MailOf(m_nShown)) ModActive()->Request_UpdataEmailOpFlag(MAIL_TakeItems, {m_nShown});
}

void CEMailState::OnClickEMailItem(const Tap& tap)
{
    const EMail_Detail* mail = MailOf(m_nShown);
    if (!mail) return;
    Mark(tap);
    const int plain = int(mail->attachments.size());
    if (const auto* thing = At(mail->attachments, tap.index)) {
        if (thing->award == 0) ShowItemTip(tap.at, StoryOf(thing->item));
        if (thing->award > 0) ShowTips(tap.at, GetQuestAwardName(thing->award) + " X " + tostring(thing->count));
    } else if (const ItemRow* item = At(mail->items, tap.index - plain)) {
        ShowItemTip(tap.at, StoryOf(FindIn(RoleData<KnownItems>().eMailItems, item->id)));
    }
}
