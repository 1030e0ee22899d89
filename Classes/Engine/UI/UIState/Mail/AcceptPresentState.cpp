#include "AcceptPresentState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/GameModule/Mail/ModSendFlower.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Guide/NGuideMgr.h"

namespace {

std::string Giver(const Present& present) { return present.isAnonymous > 0 ? kSecretFriend : present.giver; }

bool IsBlue(const Present& present) { return tostring(present.code).starts_with(tostring(int(ROSE_Blue))); }

// Their kind is written before their count.
std::string ParseString(const Present& present)
{
    return "{002" + tostring(present.code).substr(1) + "朵}" + (IsBlue(present) ? "蓝玫瑰" : "红玫瑰");
}

} // namespace

void CAcceptPresentState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAcceptPresentState::UpdateUI},
        {CMD_SendPlayerFlower, &CAcceptPresentState::OnPresent},
        {UI_HIDDEN, [] { NGuideMgr()->OnEvent(WND_AcceptPresentState); }},
        {"Pic_Flower&Button_Thanks", UI_CLICK, &CAcceptPresentState::OnThanks},
        {"Pic_Flower&Button_Back", UI_CLICK, &CAcceptPresentState::OnBackPresent},
    });
}

// While others are on show it waits for its turn.
void CAcceptPresentState::OnPresent()
{
    if (m_Present.giver.empty()) UpdateUI();
}

void CAcceptPresentState::UpdateUI()
{
    auto& waiting = RoleData<Presents>();
    if (!waiting.empty()) {
        m_Present = waiting.front();
        waiting.pop_front();
    }
    const CtrlRef flower = Ctrl("Pic_Flower");
    flower["Pic_Red"].Visible(!IsBlue(m_Present));
    flower["Pic_Blue"].Visible(IsBlue(m_Present));
    flower["Text_Name"].Text("{002" + PlainText(Giver(m_Present)) + "}赠予您" + ParseString(m_Present));
    flower["Text_Msg"].Text(SaidText(m_Present.message));
    flower["Text_Msg"].ToTop();
}

void CAcceptPresentState::OnThanks()
{
    const std::string thanks = "好感动啊！谢谢您的花，希望还能再次收到您的礼物！";
    ModSendFlower()->RequestThanksForFlower(m_Present.giver);
    ModChat()->Request_DialogChat(m_Present.giverID, m_Present.giver, thanks);
    GetChatSystem()->AddLine({.channel = CHANNEL_Private, .text = thanks, .receiver = Giver(m_Present)});
    HideForm();
}

void CAcceptPresentState::OnBackPresent()
{
    if (RefusedOnCrossServer()) return;
    Open(WND_PresentedState, m_Present.giverID, m_Present.giver, m_Present.isAnonymous > 0);
    HideForm();
}
