#include "HeroAttrib.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIEvents.h"

void CObj_HeroAttrib::TakeFrom(const strGetPlayerDetallInfo& entry)
{
#define ROLE_ATTRIB(id, type, name, ...) name = entry.name;
#define ROLE_VALUE(...)
#define ROLE_ENTRY(type, name) name = entry.name;
#include "RoleAttribList.inl"
}

int64_t CObj_HeroAttrib::InvestSteps(int plan, int day) const
{
    const int64_t begun[] = {0, nIngotInvestTime, nRideInvestTime, nStoneInvestTime, nSwingInvestTime};
    return plan >= 1 && plan <= 4 && begun[plan] > 0 ? day - begun[plan] + 1 : 0;
}

bool CObj_HeroAttrib::IsGetInvestAward(int plan, int step) const
{
    const int masks[] = {0, nIngotInvestFlag, nRideInvestFlag, nStoneInvestFlag, nSwingInvestFlag};
    return plan >= 1 && plan <= 4 && step >= 1 && step <= 15 && masks[plan] & 1 << step;
}

// What he has at entry changes by a value of the same type, all else by an int.
template <class T> std::optional<CObj_HeroAttrib::SChange> CObj_HeroAttrib::Set(int id, T value)
{
    const auto set = [value](auto& field, SHOWN shown, UIEvent event) {
        const auto before = std::exchange(field, std::remove_reference_t<decltype(field)>(value));
        return SChange{double(field) - double(before), shown == Line && before <= 0 ? Quiet : shown, event};
    };
    switch (id) {
#define ROLE_ATTRIB(id, type, name, shown, event)                                                                      \
    case id:                                                                                                           \
        if constexpr (std::same_as<T, type>) return set(name, shown, UIEvent::event);                                  \
        break;
#define ROLE_VALUE(id, type, name, shown, event)                                                                       \
    case id:                                                                                                           \
        if constexpr (std::same_as<T, int>) return set(name, shown, UIEvent::event);                                   \
        break;
#define ROLE_ENTRY(type, name)
#include "RoleAttribList.inl"
    }
    if constexpr (std::same_as<T, float>) return SChange{value, Chat, UIEvent::None}; // told, though nobody keeps it
    return {};
}

template std::optional<CObj_HeroAttrib::SChange> CObj_HeroAttrib::Set(int, int);
template std::optional<CObj_HeroAttrib::SChange> CObj_HeroAttrib::Set(int, int64_t);
template std::optional<CObj_HeroAttrib::SChange> CObj_HeroAttrib::Set(int, float);
