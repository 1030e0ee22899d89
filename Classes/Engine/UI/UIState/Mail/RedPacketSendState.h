// Gives a red packet: so many ingots in so many shares, for everybody or for his guild.
#pragma once
#include "Engine/UI/UIState.h"

class CRedPacketSendState : public CUIState {
public:
    CRedPacketSendState() : CUIState("Dlg_SendRedpacket") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // the last numbers stand there still

private:
    enum SCOPE { World, Guild };
    void SetScope(int scope);
    void OnClickSend();
    int m_nScope = World;
};
