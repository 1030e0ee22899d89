#include "Engine/Base/Records/Sharing.h"
#include "Engine/UI/UIState/Service/GameSharingState.h"
#include "Tests/Phone.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

struct Phone : CPlatformHelper {
    void copyStr2Clipboard(const std::string& text) override { clipboard = text; }
    static inline std::string clipboard;
};

class GameSharingTest : public KitTest {
protected:
    static void SetUpTestSuite() { playOn<Phone>(); }
};

} // namespace

TEST_F(GameSharingTest, EachButtonCopiesWhatStandsBesideIt)
{
    CUIState& sharing = window(WND_GameSharingState);
    Open(WND_GameSharingState);
    settle();
    const struct {
        const char *tab, *page, *button;
    } cases[] = {
        {"Button_Sharing", "Static_Sharing", "Button_CopyDownloadLink"},
        {"Button_Sharing", "Static_Sharing", "Button_CopyAndroidDownloadLink"},
        {"Button_Sharing", "Static_Sharing", "Button_CopyIPhoneDownloadLink"},
        {"Button_Communication", "Static_Communication", "Button_CopyAddr"},
        {"Button_Communication", "Static_Communication", "Button_CopyAddrForum"},
        {"Button_Communication", "Static_Communication", "Button_CopyQQ"},
        {"Button_Communication", "Static_Communication", "Button_CopyWeiXin"},
    };
    for (int line = 0; const auto& c : cases) {
        press(sharing.Ctrl(c.tab));
        press(sharing.Ctrl(c.page, c.button));
        EXPECT_EQ(Phone::clipboard, Line<_DBC_GAMESHARING>(line++)->value) << c.button;
    }
}

TEST_F(GameSharingTest, TheClipboardTakesWholeCharactersAndTellsOnlyOfThem)
{
    std::string all;
    for (int i = 0; i < 200; ++i) all += "好";
    Copy2SystemClipboard(all);
    EXPECT_EQ(Phone::clipboard, all.substr(0, 510));
    EXPECT_EQ(notice(), "已复制到剪贴板");
    Copy2SystemClipboard("a" + all);
    EXPECT_EQ(Phone::clipboard, "a" + all.substr(0, 510));
    notice();
    Copy2SystemClipboard("");
    EXPECT_EQ(Phone::clipboard.size(), 511u);
    EXPECT_EQ(notice(), "");
}
