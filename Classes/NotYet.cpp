// What is called already but not built yet, one line each. Whoever builds a piece deletes its lines here.
#include "NotYet.h"

#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/AsyncDownLoadMgr.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Stage/Inside.h"

// clang-format off
CAssetsMgr* CAssetsMgr::GetMe() NOT_YET_GIVES(CAssetsMgr::GetMe, &Neutral<CAssetsMgr&>())
const ImageParam* CAssetsMgr::GetImageImfo(const std::string&) const NOT_YET(CAssetsMgr::GetImageImfo)
const PlistParam* CAssetsMgr::GetPlistParam(const std::string&) const NOT_YET(CAssetsMgr::GetPlistParam)
bool CAssetsMgr::CheckUpdateResParam(const std::string&) const NOT_YET(CAssetsMgr::CheckUpdateResParam)
bool CAssetsMgr::CheckUpdateMapResParam(const std::string&) const NOT_YET(CAssetsMgr::CheckUpdateMapResParam)
void CAssetsMgr::AddDownLoadInfo(const std::string&, CallBackFunction, int64_t, int64_t) NOT_YET(CAssetsMgr::AddDownLoadInfo)
bool CAssetsMgr::IsInDownLoadMap(const std::string&) const NOT_YET(CAssetsMgr::IsInDownLoadMap)
CAsyncLoadMgr* CAsyncLoadMgr::GetMe() NOT_YET_GIVES(CAsyncLoadMgr::GetMe, &Neutral<CAsyncLoadMgr&>())
void CAsyncLoadMgr::LoadFile(const std::string&) NOT_YET(CAsyncLoadMgr::LoadFile)
CAsyncDownLoadMgr* CAsyncDownLoadMgr::GetMe() NOT_YET_GIVES(CAsyncDownLoadMgr::GetMe, &Neutral<CAsyncDownLoadMgr&>())
void CAsyncDownLoadMgr::DownLoadFile(const std::string&) NOT_YET(CAsyncDownLoadMgr::DownLoadFile)
