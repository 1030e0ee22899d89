#include "Stage/Properties.h"

#include "Tests/Support.h"

using namespace stage;

namespace {

Ref<Properties> read(const std::string& xml) { return Properties::memory(xml, "a.plist"); }

} // namespace

TEST(Properties, ValuesAndContainers)
{
    const auto list = read(R"(<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Someone//DTD PLIST 1.0//EN" "http://127.0.0.1:1/list.dtd">
<plist version="1.0"><dict>
  <key>yes</key><true/> <key>no</key><false/>
  <key>a &amp; b&#x4E2D;</key><string>one<!-- cut -->, <![CDATA[<two>]]></string>
  <key>real</key><real> +1.5e1 </real> <key>integer</key><integer>-12px</integer>
  <key>endless</key><real>inf</real> <key>long</key><integer>99999999999</integer>
  <key>data</key><data>AAAA</data>
  <key>list</key><array><string>x</string><dict><key>inner</key><string>y</string></dict></array>
</dict></plist>)");
    ASSERT_TRUE(list);
    EXPECT_EQ(list->text("yes") + list->text("no"), "10");
    EXPECT_EQ(list->text("a & b中"), "one, <two>");
    EXPECT_EQ(list->real("real"), 15);
    EXPECT_EQ(list->integer("integer"), -12);
    EXPECT_EQ(list->real("endless"), 0);
    EXPECT_EQ(list->integer("long"), 0);
    EXPECT_EQ(list->integer("missing"), 0);
    EXPECT_EQ(list->keys().size(), 8u); // unknown kinds are skipped
    EXPECT_FALSE(list->dict("yes"));
    const auto array = list->dict("list");
    ASSERT_TRUE(array);
    EXPECT_EQ(array->text("0") + array->dict("1")->text("inner"), "xy");
}

TEST(Properties, BrokenListsGiveNull)
{
    std::string deep;
    for (int i = 0; i < 10'000; ++i) deep += "<array>";
    const struct {
        std::string xml;
        const char* line;
    } cases[] = {{"<plist><dict>" + deep, "DEPTH_EXCEEDED"},
                 {"<plist><dict><key>a</key><string>cut", "a.plist: XML_ERROR_PARSING_TEXT"},
                 {"<plist><string>no dictionary</string></plist>", "a.plist: no dictionary"},
                 {"", "XML_ERROR_EMPTY_DOCUMENT"}};
    for (const auto& c : cases) {
        test::expectLog(c.line);
        EXPECT_FALSE(read(c.xml)) << c.line;
    }

    test::expectLog("no property list missing.plist");
    for (int i = 0; i < 2; ++i) EXPECT_FALSE(Properties::file("missing.plist")); // told once

    test::expectLog("key not found");
    EXPECT_TRUE(read("<plist><dict><integer>1</integer></dict></plist>")->keys().empty());
}
