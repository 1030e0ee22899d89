// What tables, message boxes, menus and tooltip buttons call: four values in, one out.
#pragma once
#include "Engine/Base/UIValue.h"

// The fourth value, wherever the parameter stands: what was typed or ticked.
template <class T> struct Answer {
    T value;
    operator const T&() const { return value; }
};

// const CCallBack call = [](int64_t item, const Answer<std::string>& typed) { … };
// A parameter reads its value as its own kind; one of another kind is 0, false or the empty text.
class CCallBack {
public:
    template <class F>
        requires std::is_empty_v<F>
    constexpr CCallBack(F) : m_call(&Run<F>)
    {}
    SParam operator()(const SParam& a = {}, const SParam& b = {}, const SParam& c = {}, const SParam& d = {}) const
    {
        const SParam* const values[] = {&a, &b, &c, &d};
        return m_call(values);
    }

private:
    using Given = const SParam* const*;

    template <class F> static SParam Run(Given values) { return Call(F(), &F::operator(), values); }

    template <class F, class R, class... P> static SParam Call(F function, R (F::*)(P...) const, Given values)
    {
        size_t next = 0;
        std::tuple<std::remove_cvref_t<P>...> taken{
            Take(std::type_identity<std::remove_cvref_t<P>>(), values, next)...};
        if constexpr (std::is_void_v<R>)
            return std::apply(function, std::move(taken)), 0;
        else
            return std::apply(function, std::move(taken));
    }
    template <class T> static T Take(std::type_identity<T>, Given values, size_t& next)
    {
        return values[next++]->To<T>();
    }
    template <class T> static Answer<T> Take(std::type_identity<Answer<T>>, Given values, size_t&)
    {
        return {values[3]->To<T>()};
    }

    SParam (*m_call)(Given);
};
