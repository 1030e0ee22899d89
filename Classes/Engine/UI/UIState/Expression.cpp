#include "Engine/UI/UIState/Expression.h"

#include "NotYet.h"

std::string CExpression::FormatString(const std::string& place) NOT_YET_GIVES(CExpression::FormatString, place)
