#include "UserCenter.h"

#include "Android/KPWebView.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Text.h"
#include "Stage/Files.h"
#include "Stage/Loop.h"
#include "Stage/Node.h"

namespace {

// As it was installed: a page where accounts and money are typed in is never one that came with a download.
std::string Page(const char* key)
{
    return CFileInterFace::getStringForKey(stage::Files::root() + "config_sorvan.xml", key);
}

void ShowGame(bool visible)
{
    if (stage::Node* scene = stage::Loop::root()) scene->visible(visible);
}

} // namespace

RXUserCenter* RXUserCenter::GetMe()
{
    static auto& one = *new RXUserCenter;
    return &one;
}

bool RXUserCenter::init()
{
    if (m_view) return false;
    m_view = stage::Ref<KPWebView>::make();
    m_view->init();
    m_view->showWebView(Page("LOADING_URL"), 0, 0, 0, 0);
    m_view->updateURL(Page("USER_CENTER_URL"));
    return true;
}

bool RXUserCenter::Open(const std::string& address)
{
    if (!m_view || !m_view->showWebView()) return false;
    ShowGame(false);
    m_view->updateURL(address);
    return true;
}

bool RXUserCenter::showUserCenter() { return Open(Page("USER_CENTER_URL")); }
bool RXUserCenter::logout() { return Open(Page("USER_CENTER_URL") + "?logout=yes"); }

bool RXUserCenter::openRecharge(int serverId, int money)
{
    return Open(Page("RECHARGE_URL") + "?serverid=" + tostring(serverId) + "&money=" + tostring(money));
}

void RXUserCenter::closeUserCenter()
{
    if (!m_view) return;
    ShowGame(true);
    m_view->closeWebView();
}
