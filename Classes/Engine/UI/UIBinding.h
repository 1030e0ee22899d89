// A member function of a window with the values bound to it, as plain data: no allocation, one size for all.
#pragma once
#include "Engine/Base/UIValue.h"
#include "Engine/UI/UIEventEx.h"
#include "Engine/UI/UIStates.h"

class CState;
class CUIObject;
class CUIPiece;
struct Cell;
struct Tap;

// What happened: an event of a control, or the values of a named event.
struct CCallArgs {
    const UIEventEx* event = nullptr;
    const SParam* values = nullptr; // kEventValues
    CUIObject* control = nullptr;   // that the binding hangs on
};

struct CHandler {
    union Value {
        int64_t number;
        const char* text; // a literal
    };
    static constexpr int kMostValues = kEventValues;

    void (*invoke)(const CHandler&, CUIPiece&, const CCallArgs&) = nullptr;
    alignas(void*) std::array<std::byte, 2 * sizeof(void*)> member{};
    std::array<Value, kMostValues> values{};
    bool takes = false; // something of what happened, so each time counts
};

namespace Binding {

template <class T> T Happened(const CCallArgs& args); // a Tap or a Cell

template <class P>
concept Happening = std::same_as<P, Tap> || std::same_as<P, Cell> || std::same_as<P, UIEventEx>;

template <class P> P Take(const CHandler::Value& value)
{
    if constexpr (std::same_as<P, std::string_view>)
        return value.text;
    else if constexpr (std::same_as<P, const char*>)
        return value.text;
    else
        return P(value.number);
}

template <class P> P Take(const SParam& value)
{
    if constexpr (std::same_as<P, bool>)
        return value.Bool();
    else if constexpr (std::same_as<P, float>)
        return value.Float();
    else if constexpr (std::same_as<P, stage::Vec>)
        return value.Point();
    else if constexpr (std::same_as<P, stage::Size>)
        return {value.Point().x, value.Point().y};
    else if constexpr (std::same_as<P, stage::Box>)
        return value.Rect();
    else if constexpr (std::same_as<P, CRange>)
        return value.Range();
    else if constexpr (std::is_pointer_v<P>)
        return value.Pointer<std::remove_pointer_t<P>>();
    else if constexpr (std::convertible_to<std::string, P>)
        return value.stdString();
    else
        return P(value.Int64());
}

// What the event itself brings.
template <class P> P Carried(const CCallArgs& args, int index)
{
    if (args.values) return Take<P>(args.values[index]);
    if constexpr (std::same_as<P, bool>)
        return args.event->getBool();
    else if constexpr (std::same_as<P, float>)
        return args.event->getFloat();
    else if constexpr (std::same_as<P, stage::Vec>)
        return args.event->getPoint();
    else if constexpr (std::same_as<P, std::string_view>)
        return args.event->getString();
    else
        return P(args.event->getInt());
}

// How many of the parameters before this one take a value.
template <class... P> constexpr int ValuesBefore(int parameter)
{
    int values = 0, at = 0;
    ((values += at++ < parameter && !Happening<std::remove_cvref_t<P>>), ...);
    return values;
}

// Gives a handler its parameter: what happened, a bound value or, behind these, a value of the event.
template <class P, int Index, int Bound> decltype(auto) Parameter(const CHandler& handler, const CCallArgs& args)
{
    using Plain = std::remove_cvref_t<P>;
    if constexpr (std::same_as<Plain, Tap> || std::same_as<Plain, Cell>)
        return Happened<Plain>(args);
    else if constexpr (std::same_as<Plain, UIEventEx>)
        return *args.event;
    else if constexpr (Index < Bound)
        return Take<Plain>(handler.values[Index]);
    else
        return Carried<Plain>(args, Index - Bound);
}

template <int Bound, class C, class Member, class... P> struct Call {
    static void Invoke(const CHandler& handler, CUIPiece& piece, const CCallArgs& args)
    {
        Run(handler, piece, args, std::index_sequence_for<P...>());
    }
    template <size_t... I>
    static void Run(const CHandler& handler, CUIPiece& piece, const CCallArgs& args, std::index_sequence<I...>)
    {
        Member member;
        std::memcpy(&member, handler.member.data(), sizeof member);
        (static_cast<C&>(piece).*member)(Parameter<P, ValuesBefore<P...>(I), Bound>(handler, args)...);
    }
};

template <class V> CHandler::Value Store(V value)
{
    if constexpr (std::convertible_to<V, const char*>)
        return {.text = value};
    else
        return {.number = int64_t(value)};
}

// Whether the values may stand for the value parameters, in order.
template <class... P> struct Wants {
    template <class... V> static constexpr bool Accepts()
    {
        using Given = std::tuple<V...>;
        int at = 0;
        bool good = true;
        (
            [&] {
                if constexpr (!Happening<std::remove_cvref_t<P>>) {
                    Fits<P, Given>(at++, good, std::index_sequence_for<V...>());
                }
            }(),
            ...);
        return good && at >= int(sizeof...(V));
    }
    template <class Wanted, class Given, size_t... I>
    static constexpr void Fits(int at, bool& good, std::index_sequence<I...>)
    {
        ((int(I) == at && !std::convertible_to<std::tuple_element_t<I, Given>, std::remove_cvref_t<Wanted>>
              ? void(good = false)
              : void()),
         ...);
    }
};

template <class Member, class C, class... P, class... V> CHandler Make(Member member, Wants<P...>, C*, V... values)
{
    static_assert(Wants<P...>::template Accepts<V...>(), "these values do not fit the handler's parameters");
    static_assert(sizeof member <= sizeof(CHandler::member) && sizeof...(V) <= CHandler::kMostValues);
    CHandler handler;
    handler.invoke = &Call<int(sizeof...(V)), C, Member, P...>::Invoke;
    handler.takes = sizeof...(P) > sizeof...(V);
    std::memcpy(handler.member.data(), &member, sizeof member);
    int at = 0;
    ((handler.values[at++] = Store(values)), ...);
    return handler;
}

template <class C, class R, class... P, class... V> CHandler Of(R (C::*member)(P...), V... values)
{
    return Make(member, Wants<P...>(), static_cast<C*>(nullptr), values...);
}

template <class C, class R, class... P, class... V> CHandler Of(R (C::*member)(P...) const, V... values)
{
    return Make(member, Wants<P...>(), static_cast<C*>(nullptr), values...);
}

// For each of several controls: its own number stands in front, unless the member takes no values.
template <class F, class... V> CHandler OfEach(F member, V... values) { return Of(member, 0, values...); }
template <class C, class R, class... P> CHandler OfEach(R (C::*member)(P...))
{
    if constexpr (ValuesBefore<P...>(sizeof...(P)) > 0)
        return Of(member, 0);
    else
        return Of(member);
}

// A plain function, or a lambda without captures.
template <class F>
    requires std::convertible_to<F, void (*)()>
CHandler Of(F function)
{
    CHandler handler;
    void (*plain)() = function;
    std::memcpy(handler.member.data(), &plain, sizeof plain);
    handler.invoke = [](const CHandler& self, CUIPiece&, const CCallArgs&) {
        void (*call)();
        std::memcpy(&call, self.member.data(), sizeof call);
        call();
    };
    return handler;
}

// Opens a window, with the bound values as its subject.
template <class... V> CHandler Of(WND window, V... values)
{
    CHandler handler;
    std::memcpy(handler.member.data(), &window, sizeof window);
    int at = 0;
    ((handler.values[at++] = Store(values)), ...);
    handler.invoke = [](const CHandler& self, CUIPiece&, const CCallArgs&) {
        WND opened;
        std::memcpy(&opened, self.member.data(), sizeof opened);
        [&]<size_t... I>(std::index_sequence<I...>) {
            Open(opened, Take<V>(self.values[I])...);
        }(std::index_sequence_for<V...>());
    };
    return handler;
}

} // namespace Binding

// An event, and what answers it. The guide is asked first, about the window.
class CCallFunc {
public:
    CCallFunc() = default;
    CCallFunc(int event, CState& window, CUIPiece& piece, const CHandler& handler)
        : eventCode(event),
          target(&window),
          piece(&piece),
          handler(handler)
    {}
    // True when the handler ran. The values, where there are any, stand for those of the event.
    bool excuteCallFunc(const UIEventEx& event, CUIObject* control, const SParam* values = nullptr) const;

    int eventCode = 0;
    CState* target = nullptr;
    CUIPiece* piece = nullptr;
    CHandler handler;
};
