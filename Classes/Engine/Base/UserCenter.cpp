#include "UserCenter.h"

#include "Android/KPWebView.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Text.h"
#include "Stage/Loop.h"
#include "Stage/Node.h"

namespace {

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
    m_view->showWebView(Config("LOADING_URL"), 0, 0, 0, 0);
    m_view->updateURL(Config("USER_CENTER_URL"));
    return true;
}

bool RXUserCenter::Open(const std::string& address)
{
    if (!m_view || !m_view->showWebView()) return false;
    ShowGame(false);
    m_view->updateURL(address);
    return true;
}

bool RXUserCenter::showUserCenter() { return Open(Config("USER_CENTER_URL")); }
bool RXUserCenter::logout() { return Open(Config("USER_CENTER_URL") + "?logout=yes"); }

bool RXUserCenter::openRecharge(int serverId, int money)
{
    return Open(Config("RECHARGE_URL") + "?serverid=" + tostring(serverId) + "&money=" + tostring(money));
}

void RXUserCenter::closeUserCenter()
{
    if (!m_view) return;
    ShowGame(true);
    m_view->closeWebView();
}
