// The publisher's web pages, in one view over the game. The game is hidden while a page is open.
#pragma once
#include "Stage/Shared.h"

class KPWebView;

class RXUserCenter {
public:
    static RXUserCenter* GetMe();

    bool init(); // loads the first page; false: it has already
    // Whether the page is there now.
    bool showUserCenter();
    bool openRecharge(int serverId, int money);
    bool logout(); // of the account
    void closeUserCenter();

private:
    bool Open(const std::string& address);
    stage::Ref<KPWebView> m_view;
};
