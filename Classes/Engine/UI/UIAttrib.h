// The numbered attributes of controls and the types of their values.
#pragma once
#include "Engine/Base/UIValue.h"

namespace stage {
class Picture;
}
class CUIObject;

enum CTRL_ATTRIB {
#define ATTRIB(number, name, kind, set, get) ATTR_##name = number,
#define ATTRIB_SET(number, name, kind, set) ATTR_##name = number,
#define ATTRIB_GET(number, name, kind, get) ATTR_##name = number,
#include "Engine/UI/AttribList.inl"
#undef ATTRIB
#undef ATTRIB_SET
#undef ATTRIB_GET
};

// How each kind of value is given and read.
namespace Attrib {
template <class In, class Out = In> struct Kind {
    using Set = In;
    using Get = Out;
};
using None = Kind<std::monostate>;
using Float = Kind<float>;
using Int = Kind<int>;
using Long = Kind<int64_t>;
using Bool = Kind<bool>;
using Text = Kind<std::string_view, std::string>;
using Point = Kind<stage::Vec>;
using Size = Kind<stage::Size>;
using Rect = Kind<stage::Box>;
using Range = Kind<CRange>;
using Label = Kind<const CTextLable*>;
using Batched = Kind<const CBNode*>;
using Binding = Kind<const CCallFunc*>;
using Motion = Kind<stage::Motion*>;
using Sprite = Kind<stage::Picture*>;
using Object = Kind<stage::Node*>;

template <int> struct SetOf;
template <int> struct GetOf;
#define ATTRIB_SET(number, name, kind, set)                                                                            \
    template <> struct SetOf<number> : kind {};
#define ATTRIB_GET(number, name, kind, get)                                                                            \
    template <> struct GetOf<number> : kind {};
#define ATTRIB(number, name, kind, set, get) ATTRIB_SET(number, name, kind, set) ATTRIB_GET(number, name, kind, get)
#include "Engine/UI/AttribList.inl"
#undef ATTRIB
#undef ATTRIB_SET
#undef ATTRIB_GET
} // namespace Attrib

template <CTRL_ATTRIB A> using AttribType = typename Attrib::SetOf<A>::Set;   // what is set
template <CTRL_ATTRIB A> using AttribResult = typename Attrib::GetOf<A>::Get; // what is read
