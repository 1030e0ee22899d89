// What tables, message boxes, menus, notices and tooltip buttons call: four values in, one out.
#pragma once
#include "Engine/Base/UIValue.h"

using UICallBack = SParam (*)(const SParam&, const SParam&, const SParam&, const SParam&);

// The fourth value, wherever the parameter stands: what was typed or ticked.
template <class T> struct Answer {
    T value;
    operator const T&() const { return value; }
};

template <class T> struct CallBackValue {
    static T Take(const SParam* const* values, size_t& next) { return values[next++]->To<T>(); }
};
template <class T> struct CallBackValue<Answer<T>> {
    static Answer<T> Take(const SParam* const* values, size_t&) { return {values[3]->To<T>()}; }
};

template <auto Function, class R, class... P>
SParam RunCallBack(R (*)(P...), const SParam& a, const SParam& b, const SParam& c, const SParam& d)
{
    const SParam* const values[] = {&a, &b, &c, &d};
    size_t next = 0;
    std::tuple<std::remove_cvref_t<P>...> taken{CallBackValue<std::remove_cvref_t<P>>::Take(values, next)...};
    if constexpr (std::is_void_v<R>)
        return std::apply(Function, std::move(taken)), 0;
    else
        return std::apply(Function, std::move(taken));
}

// CallBack<&OnSplitItem>: an ordinary function or static member as such a callback.
template <auto Function>
constexpr UICallBack CallBack = [](const SParam& a, const SParam& b, const SParam& c, const SParam& d) {
    return RunCallBack<Function>(Function, a, b, c, d);
};
