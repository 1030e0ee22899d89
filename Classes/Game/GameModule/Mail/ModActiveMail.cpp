// Mail of the system.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Mail/Mailbox.h"
#include "Game/Object/Notice/PendingNotices.h"

namespace {

// It comes in one or more parts; the first one says that it is.
void Handle_SendEmailMsg(int isMore, const std::vector<EMail_Detail>& mails)
{
    auto& box = RoleData<Mailbox>();
    if (!isMore) {
        box.clear();
        RoleData<KnownItems>().eMailItems.clear();
    }
    box.hasNews |= isMore != 0;
    for (const EMail_Detail& mail : mails) {
        box.push_back(mail);
        Append(RoleData<KnownItems>().eMailItems, mail.items);
    }
}

void HaveNewEMail(int count)
{
    constexpr NOTICE someMail{257}, newMails{258};
    if (!IsShowing(WND_EMailState)) return AddNotice({PENDING_Mail, {count}});
    count > 0 ? Notice(newMails, count) : Notice(someMail);
}

void Handle_UpdataEmailOpFlag(int operation, int count, const std::vector<int64_t>& ids)
{
    auto& box = RoleData<Mailbox>();
    const auto isMeant = [&](const EMail_Detail& mail) { return std::ranges::count(ids, mail.id) > 0; };
    switch (operation) {
    case MAIL_Read:
        for (EMail_Detail& mail : box | std::views::filter(isMeant)) mail.state |= EMail_Detail::Read;
        break;
    case MAIL_TakeItems:
        for (EMail_Detail& mail : box | std::views::filter(isMeant)) mail.state |= EMail_Detail::Taken;
        break;
    case MAIL_Delete:
        box.hasLess |= std::erase_if(box, isMeant) > 0;
        break;
    case MAIL_New:
        HaveNewEMail(count);
        break;
    }
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendEmailMsg, 152, On<Handle_SendEmailMsg>, "", "%d%[%l%s%l%s%s%d%d%l%[%d%d%d]%[" ITEM_ROW "]]"},
    {CMD_UpdataEmailOpFlag, 153, On<Handle_UpdataEmailOpFlag>, "%d%[%l]", "%d%d%[%l]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_UpdataEmailOpFlag(MAIL operation, const std::vector<int64_t>& mails)
{
    return Send<CMD_UpdataEmailOpFlag>(operation, mails);
}
