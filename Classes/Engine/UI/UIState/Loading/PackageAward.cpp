#include "PackageAward.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Loading/PackageAwards.h"

constexpr BOX kDownloadAll{20044};     // over Wi-Fi
constexpr BOX kDownloadAllPaid{20045}; // over a line that costs money

void CPackageAward::registerAllCallFunc()
{
    Bind({
        {"Button_Download", UI_CLICK, &CPackageAward::OnDownload},
        {"Button_GetAward", UI_CLICK, [] { ModQuest()->Request_PackageGetAwards(PackageAwards::kAllResources); }},
        {CMD_PackageInfo, &CPackageAward::Show},
        {UIEvent::DownNumChange, &CPackageAward::Show},
    });
}

void CPackageAward::Show() const
{
    CAssetsMgr& assets = *CAssetsMgr::GetMe();
    const int done = assets.m_nDownLoadCount, total = assets.m_nDownLoadTotal;
    const bool runs = done < total;
    Ctrl("Button_Download").Visible(!runs && !assets.DownLoadALLResCheckOver() && !assets.IsDownLoading());
    Ctrl("Button_GetAward").Visible(!runs && IsPackageAwardReady());
    const CtrlRef progress = Ctrl("Pic_Loding");
    progress.Visible(runs);
    progress["Static_ExpNum"].Caption("资源下载中" + tostring(done) + "/" + tostring(total));
    progress["Progress_Exp"].Percent(done, total);
}

void CPackageAward::OnDownload() const
{
    Ask(CPlatformHelper::sharedHelper()->phoneNetType() == NET_Wifi ? kDownloadAll : kDownloadAllPaid, {}, {1});
    Ctrl("Button_Download", "Quest_ArrowDown").Play(false); // where a hand leads the newcomer
    Ctrl("Close_ArrowDown").Play(true);
}
