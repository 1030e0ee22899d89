// Whom the player may escort today.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "EscortOffers.h"

class CEscortBelleState : public CEscortOffers {
public:
    CEscortBelleState();

private:
    void OnShow() override;
    void DrawOffer() override;
    void DrawHours() override;
    int Quality() const override;
    void Start() override;
};

bool IsInDoubleTime(const SYSTEMTIME_EX& now, int start, int end); // hours × 100 + minutes; both belong to it
