#include "RedPacketSendState.h"

#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/World/PlayerMySelf.h"

constexpr NOTICE kMoreSharesThanIngots{265}, kNoIngots{266}, kNoShares{267}, kNoGuild{268};

void CRedPacketSendState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRedPacketSendState::SetScope, World},
        {"Button_1", UI_CLICK, &CRedPacketSendState::SetScope, World},
        {"Button_2", UI_CLICK, &CRedPacketSendState::SetScope, Guild},
        {"Button_Provide", UI_CLICK, &CRedPacketSendState::OnClickSend},
    });
}

void CRedPacketSendState::SetScope(int scope)
{
    m_nScope = scope;
    Choose(scope, {{"Button_1"}, {"Button_2"}});
}

void CRedPacketSendState::OnClickSend()
{
    const int ingots = Ctrl("Edit_InputCoin").Number(), shares = Ctrl("Edit_InputRedPacket").Number();
    const bool hasGuild = GetHero() && GetHero()->GetGuildID() > 0;
    if (ingots > 0 && shares > ingots) return Notice(kMoreSharesThanIngots);
    if (ingots == 0) return Notice(kNoIngots);
    if (shares == 0) return Notice(kNoShares);
    if (m_nScope == Guild && !hasGuild) return Notice(kNoGuild);
    ModActive()->Request_ProvideRedPacket(m_nScope, ingots, shares);
    HideOnceSaid();
}
