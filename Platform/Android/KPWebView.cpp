#include "KPWebView.h"

#include "Android/Java.h"
#include "Stage/Log.h"
#include "Stage/Screen.h"

namespace {

using stage::Log::line;

Java::Object getKPWebView()
{
    auto view = Java::KPWebView::getKPWebView();
    if (view) line("jni:getKPWebView have.");
    return view.value_or(nullptr);
}

bool Call(const Java::Object& view, const char* name, const auto& method, const auto&... values)
{
    if (!view) return false;
    const bool called = method(view, values...);
    if (!called) line("jni:%s is undefined.", name);
    return called;
}

} // namespace

void KPWebView::showWebView(const std::string& url, float x, float y, float width, float height)
{
    using stage::Screen::border, stage::Screen::scale;
    line("jni:showWebView 1.");
    const Java::Object view = getKPWebView();
    line("jni:showWebView 2.");
    Call(view, "displayWebView", Java::KPWebView::displayWebView, int(x * scale() + border().x),
         int(y * scale() + border().y), int(width * scale()), int(height * scale()));
    Call(view, "updateURL", Java::KPWebView::updateURL, url);
}

bool KPWebView::showWebView() { return Call(getKPWebView(), "showWebView", Java::KPWebView::showWebView); }
void KPWebView::updateURL(const std::string& url)
{
    Call(getKPWebView(), "updateURL", Java::KPWebView::updateURL, url);
}
void KPWebView::closeWebView() { Call(getKPWebView(), "closeWebView", Java::KPWebView::closeWebView); }
void KPWebView::removeWebView() { Call(getKPWebView(), "removeWebView", Java::KPWebView::removeWebView); }
