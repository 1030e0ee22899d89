#include "PackageAwards.h"

#include "Engine/Load/AssetsMgr.h"

bool IsPackageAwarded(int package) { return PackageAwards::Has(RoleData<PackageAwards>().taken, package); }

bool IsPackageAwardReady()
{
    return CAssetsMgr::GetMe()->DownLoadALLResCheckOver() && !IsPackageAwarded(PackageAwards::kAllResources);
}

bool IsPackageAwardTaken()
{
    return CAssetsMgr::GetMe()->DownLoadALLResCheckOver() && IsPackageAwarded(PackageAwards::kAllResources);
}
