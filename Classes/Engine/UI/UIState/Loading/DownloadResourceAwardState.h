// Invites the player to download all resources, with what he gets for it: some items and a ride.
#pragma once
#include "Engine/UI/UIState/Loading/PackageAward.h"
#include "Game/Object/Loading/PackageAwards.h"

class CDownloadResourceAwardState : public CUIState {
public:
    CDownloadResourceAwardState() : CUIState("Dialog_DownloadResourceAward") {}
    void registerAllCallFunc() override;
    void ShowDownloadResource() { ShowForm(); }
    static bool IsShowMainEffect() { return IsPackageAwardReady(); }
    static bool IsHideMainDownloadResourceAwardIcon() { return IsPackageAwardTaken(); }

private:
    void OnShow();
    void OnAward(const Tap& tap);
    void OnClickShow(const Tap& tap);
    void ShowAllAward();
    void ShowRideModel(int ride);

    CPackageAward m_Award{*this, "Pic_Bg2"};
};
