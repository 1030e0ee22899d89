// A web page of the host over the game. Without one nothing happens.
#pragma once
#include "Stage/Shared.h"

class KPWebView : public stage::Shared {
public:
    ~KPWebView() override { removeWebView(); }
    bool init() { return true; }
    void showWebView(const std::string& url, float x, float y, float width, float height); // in design points
    bool showWebView();                                                                    // whether there is one now
    void updateURL(const std::string& url);
    void closeWebView();
    void removeWebView();
};
