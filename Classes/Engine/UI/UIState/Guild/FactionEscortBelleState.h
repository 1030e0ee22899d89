// The princess whom a member may escort for the guild.
#pragma once
#include "Engine/UI/UIState/Quest/EscortOffers.h"

class CFactionEscortBelleState : public CEscortOffers {
public:
    CFactionEscortBelleState();

private:
    void DrawOffer() override;
    void DrawHours() override;
    int Quality() const override;
    void Start() override;
};
