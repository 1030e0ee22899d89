// The one value type that crosses the windows: arguments of events, callbacks and notices, attributes of controls.
#pragma once
#include "Stage/Values.h"

namespace stage {
class Motion;
class Node;
} // namespace stage
class CCallFunc;
struct CTextLable;

// A range of numbers, both ends in it.
struct CRange {
    int first = 0, second = 0;
    bool operator==(const CRange&) const = default;
};
inline CRange MakeCRange(int first, int second) { return {first, second}; }
inline bool IsValidRange(CRange range) { return range.second >= range.first; }
inline stage::Vec MakeCPoint(float x, float y) { return {x, y}; }
inline stage::Size MakeCSize(float w, float h) { return {w, h}; }
inline stage::Box MakeCRect(float x, float y, float w, float h) { return {x, y, w, h}; }
inline stage::Box MakeCRect(stage::Vec at, stage::Size size) { return {at.x, at.y, size.w, size.h}; }

// One sprite or text of a batch: its number, place and colour, and the name of its frame or what it says.
struct CBNode {
    int64_t key = 0;
    float x = 0, y = 0;
    int colour = 255255255; // decimal RRRGGGBBB
    std::string name;
};
inline CBNode MakeCBNode(int64_t key, float x, float y, int colour, std::string_view name)
{
    return {key, x, y, colour, std::string(name)};
}

template <class T>
concept WholeNumber = (std::integral<T> && !std::same_as<T, bool>) || std::is_enum_v<T>;

class SParam {
public:
    SParam() = default;
    template <std::same_as<bool> B> SParam(B value) : m_value(value) {}
    template <WholeNumber N> SParam(N value)
    {
        if constexpr (sizeof(N) < sizeof(int) || std::is_enum_v<N> || std::same_as<N, int>)
            m_value = int(value);
        else
            m_value = int64_t(value);
    }
    SParam(float value) : m_value(value) {}
    SParam(double value) : m_value(float(value)) {}
    SParam(std::string value) : m_value(std::move(value)) {}
    SParam(std::string_view value) : m_value(std::string(value)) {}
    SParam(const char* value) : m_value(std::string(value ? value : "")) {}
    SParam(stage::Vec value) : m_value(value) {}
    SParam(stage::Size value) : m_value(stage::Vec{value.w, value.h}) {}
    SParam(stage::Box value) : m_value(value) {}
    SParam(CRange value) : m_value(value) {}
    // Whoever keeps one of these beyond the call holds it by a Ref. All else travels by its id.
    SParam(stage::Node* value) : m_value(Pointers(value)) {}
    SParam(stage::Motion* value) : m_value(Pointers(value)) {}
    SParam(const CTextLable* value) : m_value(Pointers(value)) {}
    SParam(const CBNode* value) : m_value(Pointers(value)) {}
    SParam(const CCallFunc* value) : m_value(Pointers(value)) {}

    // Another kind of value reads as 0, false, the empty text or null.
    int Int() const { return int(Int64()); }
    int64_t Int64() const;
    float Float() const { return Get<float>(); }
    bool Bool() const { return Get<bool>(); }
    const std::string& stdString() const;
    stage::Vec Point() const { return Get<stage::Vec>(); }
    stage::Box Rect() const { return Get<stage::Box>(); }
    CRange Range() const { return Get<CRange>(); }
    template <class T> T* Pointer() const;
    template <class T> T To() const;      // as a function's parameter takes it
    template <class T> bool Fits() const; // it is of that kind, or there is none. Whole numbers are one kind.

    template <class T> bool Is() const { return std::holds_alternative<T>(m_value); }
    bool IsEqual(const SParam& other) const; // two pointers never are: each stands for its own message

private:
    using Pointers = std::variant<stage::Node*, stage::Motion*, const CTextLable*, const CBNode*, const CCallFunc*>;
    template <class T> T Get() const
    {
        const T* value = std::get_if<T>(&m_value);
        return value ? *value : T();
    }

    std::variant<std::monostate, int, float, bool, std::string, stage::Vec, Pointers, stage::Box, int64_t, CRange>
        m_value;
};

template <class T> T* SParam::Pointer() const
{
    const auto* pointers = std::get_if<Pointers>(&m_value);
    if (!pointers) return nullptr;
    if constexpr (std::convertible_to<T*, stage::Node*>) {
        auto* node = std::get_if<stage::Node*>(pointers);
        return node ? dynamic_cast<T*>(*node) : nullptr;
    } else {
        auto* exact = std::get_if<T*>(pointers);
        return exact ? *exact : nullptr;
    }
}

template <class T> T SParam::To() const
{
    if constexpr (std::same_as<T, bool>)
        return Bool();
    else if constexpr (WholeNumber<T>)
        return T(Int64());
    else if constexpr (std::floating_point<T>)
        return Float();
    else if constexpr (std::same_as<T, const char*>)
        return stdString().c_str();
    else
        return T(stdString());
}

template <class T> bool SParam::Fits() const
{
    if (Is<std::monostate>()) return true;
    if constexpr (std::same_as<T, bool>)
        return Is<bool>();
    else if constexpr (WholeNumber<T>)
        return Is<int>() || Is<int64_t>();
    else if constexpr (std::floating_point<T>)
        return Is<float>();
    else
        return Is<std::string>();
}

// How far the start has come, as the loading window tells it.
enum ASSET_TYPE {
    ASSET_LoadPlatform,
    ASSET_PlatformLoaded,
    ASSET_CheckVersion,
    ASSET_CheckResources,
    ASSET_DownloadPackage,
    ASSET_DownloadMain,
    ASSET_UnzipMain,
    ASSET_UnzipPackage,
    ASSET_SdkBegins,
    ASSET_SdkReady,
    ASSET_LoginBegins,
    ASSET_LoggedIn,
    ASSET_LoadGameData,
    ASSET_ServerListLoaded,
};

constexpr int kEventValues = 5; // that an event, a numbered request, or a window that is opened brings at most
