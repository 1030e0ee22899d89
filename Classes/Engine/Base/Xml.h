// What has to be known of an XML text before it is parsed.
#pragma once

int XmlLevels(std::string_view text); // how deep its elements lie in each other: the parser calls itself for each level
