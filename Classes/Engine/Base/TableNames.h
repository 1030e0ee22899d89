// The tables' numbers, for code that takes one by its number. All others ask by the record.
#pragma once

enum TBL : int {
#define TABLE(id, name, ...) TBL_##name = id,
#include "TableList.inl"
#undef TABLE
};
