// The members of a plain struct, in order.
#pragma once

// Initialises a member of any type, so that members can be counted.
struct AnyValue {
    template <class T> operator T() const;
};

template <class T, class... Given> consteval int CountMembers()
{
    if constexpr (requires { T{Given()..., AnyValue()}; }) {
        return CountMembers<T, Given..., AnyValue>();
    } else {
        return sizeof...(Given);
    }
}

template <int Count> struct MembersOf;
template <> struct MembersOf<0> {
    template <class T, class F> static decltype(auto) Give(T&, const F& function) { return function(); }
};
#define MEMBERS(count, ...)                                                                                            \
    template <> struct MembersOf<count> {                                                                              \
        template <class T, class F> static decltype(auto) Give(T& value, const F& function)                            \
        {                                                                                                              \
            auto& [__VA_ARGS__] = value;                                                                               \
            return function(__VA_ARGS__);                                                                              \
        }                                                                                                              \
    };
#include "Members.inl"

// Calls the function with all members of the value.
template <class T, class F> decltype(auto) WithMembers(T& value, const F& function)
{
    return MembersOf<CountMembers<std::remove_const_t<T>>()>::Give(value, function);
}

template <class... M> struct MemberTypes {};
struct ListMembers {
    template <class... M> MemberTypes<std::remove_cvref_t<M>...> operator()(M&...) const { return {}; }
};
template <class T> using MembersIn = decltype(WithMembers(std::declval<T&>(), ListMembers()));
