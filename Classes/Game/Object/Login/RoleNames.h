// Names for new characters.
#pragma once

std::string DrawRoleName(int sex); // out of the table; empty without one

enum class ROLE_NAME { Good, Missing, Short, HasBackslash };
ROLE_NAME JudgeRoleName(std::string_view name);
