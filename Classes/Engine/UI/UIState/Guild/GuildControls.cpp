#include "GuildControls.h"

#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Guild/GuildSystem.h"

constexpr const char* kList = "View_Item";
constexpr Numbered kItems{"View_Item&Button_Item", 0, 8};

void CRowFilter::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRowFilter::Fold},
        {"Pic_Item&Button_Unfold", UI_CLICK, &CRowFilter::OnUnfold},
        {"Button_HideView", UI_CLICK, &CRowFilter::Fold},
        {kItems, UI_CLICK, &CRowFilter::OnItem},
    });
}

void CRowFilter::Show(std::span<const std::string> choices, int chosen)
{
    for (int n = kItems.first; n <= kItems.last; ++n) {
        const std::string* choice = At(choices, n);
        Ctrl(kItems[n]).Visible(choice);
        Ctrl(kItems[n]).Selected(n == chosen);
        if (choice) Ctrl(kItems[n]).Caption(*choice);
    }
    if (const std::string* choice = At(choices, chosen)) Ctrl("Pic_Item", "Title_Name").Caption(*choice);
}

void CRowFilter::OnUnfold() { Ctrl(kList).Visible(!Ctrl(kList).Get<ATTR_VISIBLE>()); }

void CRowFilter::OnItem(int choice)
{
    Fold();
    m_Chosen(choice);
}

void CRowFilter::Fold() { Ctrl(kList).Visible(false); }

void ShowMemberMenu(stage::Vec at, const GuildMember& member, bool toLeader)
{
    std::vector<TIP_BUTTON> menu;
    if (member.online > 0) menu = {BTN_LookAtEquip, BTN_Chat, BTN_InviteToTeam};
    menu.insert(menu.end(), {BTN_AddFriend, BTN_AddEnemy});
    if (toLeader)
        menu.insert(menu.end(), {member.position == GUILD_Member ? BTN_Promote : BTN_Demote, BTN_ExpelFromGuild});
    ShowPlayerMenu(at, {member.name, member.id, member.job, member.sex, member.level}, menu);
}

const char* PostName(int post, const char* member)
{
    return post == GUILD_Leader       ? "首领"
           : post == GUILD_ViceLeader ? "副首领"
           : post == GUILD_HallMaster ? "堂主"
                                      : member;
}

void ApplyToGuild(int guild)
{
    constexpr NOTICE applied{60};
    if (ModFaction()->Request_ApplyJoin(guild) > 0) Notice(applied);
}

void ShowGuildNotice(const CtrlRef& panel, const char* control, std::string_view notice)
{
    const CtrlRef view = panel["View_Notice"];
    (view ? view : panel)[control].Text(NoticeText(notice));
    view.ToTop();
}
