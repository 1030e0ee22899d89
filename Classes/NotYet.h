// The body of what is called already but not built yet: it logs its name once and returns the neutral value.
#pragma once
#include "Stage/Log.h"

template <class> struct ResultOf;
template <class R, class... A> struct ResultOf<R (*)(A...)> {
    using Type = R;
};
template <class C, class R, class... A> struct ResultOf<R (C::*)(A...)> {
    using Type = R;
};
template <class C, class R, class... A> struct ResultOf<R (C::*)(A...) const> {
    using Type = R;
};

template <class R> R Neutral()
{
    if constexpr (std::is_reference_v<R>) {
        static auto& one = *new std::remove_cvref_t<R>;
        return one;
    } else {
        return R();
    }
}

#define NOT_YET_SAYS(name)                                                                                             \
    static const bool said = (stage::Log::line("not built yet: %s", name), true);                                      \
    (void)said;

// int CPlayerTeam::Release() NOT_YET(CPlayerTeam::Release)
#define NOT_YET(name)                                                                                                  \
    {                                                                                                                  \
        NOT_YET_SAYS(#name)                                                                                            \
        return Neutral<ResultOf<decltype(&name)>::Type>();                                                             \
    }

// The same where the neutral value is another one, or where the name stands for several functions.
#define NOT_YET_GIVES(name, ...)                                                                                       \
    {                                                                                                                  \
        NOT_YET_SAYS(#name)                                                                                            \
        return __VA_ARGS__;                                                                                            \
    }

// The same as a value: const CCallBack call = NOT_YET_CALL(OnSplitItem);
#define NOT_YET_CALL(name) [] { NOT_YET_SAYS(#name) }
