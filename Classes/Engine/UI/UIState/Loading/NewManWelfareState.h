// What a newcomer gets: some gifts, and a reward for downloading all resources.
#pragma once
#include "Engine/UI/UIState/Loading/PackageAward.h"
#include "Game/Object/Loading/PackageAwards.h"

class CNewManWelfareState : public CUIState {
public:
    CNewManWelfareState() : CUIState("Dialog_NewManWelfare") {}
    void registerAllCallFunc() override;
    void OnClose() override;

    static bool IsAwardPackage(int n) { return IsPackageAwarded(n); }
    static bool IsShowNewManDownLoad() { return !IsPackageAwardTaken(); }
    static bool IsShowDownloadResourceAwardButton() { return !IsPackageAwardTaken(); }
    void PlayAniHand(bool play);      // it points at the download
    void PlayCloseAniHand(bool play); // and an arrow at the way out

private:
    void OnShow();
    void OnDownLoadResChange();
    void SetAwardItem();

    CPackageAward m_Award{*this};
};
