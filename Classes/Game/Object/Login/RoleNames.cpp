#include "RoleNames.h"

#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Login.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITexts.h"

// The table's last row doesn't count.
static std::string Draw(Text _DBC_ROLE_NAME::* column)
{
    std::vector<std::string_view> names;
    const auto rows = Rows<_DBC_ROLE_NAME>();
    for (const auto& row : rows | std::views::take(std::max(int(rows.size()) - 1, 0)))
        if (const std::string_view name = row.*column; !name.empty() && name != "-1") names.push_back(name);
    return names.empty() ? "" : StringTrim(names[size_t(RandInt(0, int(names.size()) - 1))]);
}

std::string DrawRoleName(int sex)
{
    const std::string surname = Draw(&_DBC_ROLE_NAME::surname);
    return surname + Draw(sex == 0 ? &_DBC_ROLE_NAME::man : &_DBC_ROLE_NAME::woman);
}

ROLE_NAME JudgeRoleName(std::string_view name)
{
    constexpr int least = 4; // a Chinese character counts as two
    const int length = GetLogicCharCount(name);
    if (length <= 0) return ROLE_NAME::Missing;
    if (length < least) return ROLE_NAME::Short;
    return name.find('\\') != name.npos ? ROLE_NAME::HasBackslash : ROLE_NAME::Good;
}
