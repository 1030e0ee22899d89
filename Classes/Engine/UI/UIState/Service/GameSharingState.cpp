#include "GameSharingState.h"

#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Sharing.h"
#include "Engine/UI/UITexts.h"
#include "Stage/Utf8.h"

namespace {

constexpr NOTICE kCopied{79};
constexpr const char *kSharing = "Static_Sharing", *kCommunication = "Static_Communication";

// What shows a row, by its type from 1 on, and what copies it. Without the latter an address has to be read.
constexpr struct {
    const char *page, *control, *copies = nullptr;
} kPlaces[] = {
    {kSharing, "Text_DownloadLink", "Button_CopyDownloadLink"},
    {kSharing, "Text_AndroidDownloadLink", "Button_CopyAndroidDownloadLink"},
    {kSharing, "Text_IPhoneDownloadLink", "Button_CopyIPhoneDownloadLink"},
    {kCommunication, "Text_Addr", "Button_CopyAddr"},
    {kCommunication, "Text_AddrForum", "Button_CopyAddrForum"},
    {kCommunication, "Text_QQ", "Button_CopyQQ"},
    {kCommunication, "Text_WeiXin", "Button_CopyWeiXin"},
    {kCommunication, "Text_MicroBlog"},
    {kCommunication, "Text_ServiceTel"},
    {kSharing, "Pic_AndroidCode"},
    {kSharing, "Pic_IPhoneCode"},
    {kCommunication, "Pic_Code"},
};
constexpr int kFirstPicture = 10;

} // namespace

void CGameSharingState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CGameSharingState::OnShow},
        {"Button_Sharing", UI_CLICK, &CGameSharingState::OnPage, 0},
        {"Button_Communication", UI_CLICK, &CGameSharingState::OnPage, 1},
    });
    for (int type = 0; const auto& place : kPlaces)
        if (++type; place.copies) Bind({{{place.page, place.copies}, UI_CLICK, &CGameSharingState::OnCopyLink, type}});
}

void CGameSharingState::OnShow()
{
    for (const auto& row : Rows<_DBC_GAMESHARING>()) {
        if (row.type < 1 || row.type > std::ssize(kPlaces)) continue;
        const auto& place = kPlaces[row.type - 1];
        const CtrlRef control = Ctrl(place.page, place.control);
        row.type < kFirstPicture ? control.Caption(row.value) : control.Pic(row.value);
    }
    OnPage(0);
}

void CGameSharingState::OnPage(int page)
{
    Choose(page, {{"Button_Sharing", kSharing}, {"Button_Communication", kCommunication}});
}

void CGameSharingState::OnCopyLink(int type)
{
    const auto& place = kPlaces[type - 1];
    Copy2SystemClipboard(Ctrl(place.page, place.control).Caption());
}

void Copy2SystemClipboard(std::string text)
{
    constexpr size_t longest = 511; // bytes
    if (text.empty()) return;
    if (text.size() > longest) {
        text.resize(longest + 1);
        stage::Utf8::dropLast(text);
    }
    CPlatformHelper::sharedHelper()->copyStr2Clipboard(text);
    Notice(kCopied);
}
