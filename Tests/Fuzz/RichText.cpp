// Another player's text: whatever it holds, a control reads the very runs that were written, and no more.
#include "Engine/UI/RichText.h"

#include "Engine/UI/Control/StaticTextInfo.h"
#include "Stage/Log.h"

#include <rapidxml/rapidxml.hpp>

static void Check(std::string_view markup, Markup kind)
{
    std::vector<CTextLable> runs;
    FormatString(markup, runs, kind);
    CCtrlDef narrow;
    narrow.attribute.cx = 50;
    CStaticTextInfo(narrow, false).parseXMLString(_FormatString(runs));
    std::string written = "<p>" + _FormatString(runs) + "</p>";
    rapidxml::xml_document<> document;
    document.parse<0>(written.data());
    const auto* element = document.first_node()->first_node();
    for (const CTextLable& run : runs) {
        if (run.type == "Text" && run.text.empty()) continue;
        const auto* value = element->first_attribute(run.type == "Text" ? "text" : "id");
        const std::string& expected = run.type == "Text" ? run.text : run.id;
        if (element->name() != run.type || value->value() != expected) std::abort();
        element = element->next_sibling();
    }
    if (element) std::abort();
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    static const bool quiet = (stage::Log::ordinary(false), true);
    (void)quiet;
    const std::string_view markup(reinterpret_cast<const char*>(data), size);
    Check(markup, Markup::Full);
    Check(markup, Markup::Caption);
    return 0;
}
