#include "UIValue.h"

int64_t SParam::Int64() const
{
    if (const auto* number = std::get_if<int64_t>(&m_value)) return *number;
    return Get<int>();
}

const std::string& SParam::stdString() const
{
    static const auto& nothing = *new std::string;
    const auto* text = std::get_if<std::string>(&m_value);
    return text ? *text : nothing;
}

bool SParam::IsEqual(const SParam& other) const { return !Is<Pointers>() && m_value == other.m_value; }
