#include "TitleData.h"

#include "Engine/Base/Records/Achieve.h"

std::string_view TitleName(int title)
{
    const auto name = [](const auto* row) { return row ? std::string_view(row->name) : ""; };
    return IsSuperTitle(title) ? name(Row<_DBC_SUPERTITLES>(title)) : name(Row<_DBC_TITLES>(title));
}
