#include "Engine/Base/Xml.h"

TEST(Xml, NothingHidesHowDeepElementsLie)
{
    const struct {
        std::string_view text;
        int levels;
    } cases[] = {
        {"<a><b/><b></b><b x='/>'></b></a>", 2},
        {"<!DOCTYPE a [<!ENTITY b '>'></a></a>]><a><a><a>", 3},
        {"<!DOCTYPE[><a><a><a>", 3},
        {"<!b \"><a><a><a>", 3},
        {"<a\"><a><a>", 3},
        {"<a b\"='>'><a><a>", 3},
        {"<a></a\"><a><a><a>", 3},
        {"<a", 0},
    };
    for (const auto& c : cases) EXPECT_EQ(XmlLevels(c.text), c.levels) << c.text;
}
