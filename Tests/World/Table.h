// A table with the rows that a test needs.
#pragma once
#include "Engine/Base/DataBaseSystem.h"

namespace test {

// Each row gives its first cells, between tabs; the others are 0 or empty.
template <class Record> void table(int id, const std::vector<std::string>& rows)
{
    constexpr auto columns = ColumnsOf<Record>();
    std::string text;
    for (const FIELD_TYPE type : columns)
        text += type == FIELD_TYPE::STRING ? "STRING\t" : type == FIELD_TYPE::FLOAT ? "FLOAT\t" : "INT\t";
    text.back() = '\n';
    for (size_t i = 0; i < columns.size(); ++i) text += "c\t";
    text.back() = '\n';
    for (const std::string& row : rows) {
        text += row;
        for (size_t i = std::ranges::count(row, '\t') + 1; i < columns.size(); ++i)
            text += columns[i] == FIELD_TYPE::STRING ? "\t" : "\t0";
        text += '\n';
    }
    EXPECT_TRUE(CDataBaseSystem::ReLoadData(id, text, "a test's"));
}

} // namespace test
