// The Java host as seen from here. A method is called much as in Java: Java::ContextUtil::getNumCores(). It gives
// nothing when the host lacks it or it threw; the log says so.
#pragma once
#include <jni.h>

// The package of the host's classes; "_" stands for its dots, "_1" for an underscore.
#ifndef JAVA_PACKAGE
#define JAVA_PACKAGE host
#endif

// A native method of one of its classes.
#define JAVA_NATIVE(type, owner, method, ...)                                                                          \
    extern "C" JNIEXPORT type JNICALL JAVA_NAME(JAVA_PACKAGE, owner, method)(JNIEnv * env, jclass, ##__VA_ARGS__)
#define JAVA_NAME(package, owner, method) JAVA_JOIN(package, owner, method)
#define JAVA_JOIN(package, owner, method) Java_##package##_##owner##_##method

JNIEnv* JNU_GetEnv(); // of this thread; null without Java

namespace Java {

using Text = std::string;
using Texts = std::map<std::string, std::string>;
using Object = std::shared_ptr<_jobject>; // valid on every thread

// What this thread makes in Java between two braces is let go at the end.
class Frame {
public:
    explicit Frame(JNIEnv* env) : m_env(env->PushLocalFrame(kRoom) == 0 ? env : nullptr) {}
    ~Frame()
    {
        if (m_env) m_env->PopLocalFrame(nullptr);
    }

private:
    static constexpr int kRoom = 16;
    JNIEnv* const m_env;
};

// Texts go through bytes in "utf-8": Java's own short cuts use another encoding, which breaks what lies beyond U+FFFF.
jstring toString(JNIEnv*, const Text&);
Text toText(JNIEnv*, jobject string);
jobject cmap2jhashmap(JNIEnv*, const Texts&);
Texts jmap2cmap(JNIEnv*, jobject map);
Object toObject(JNIEnv*, jobject);

bool find(JavaVM*); // looks up everything in the table, once

// How Java writes a type, and the call that gives it.
template <class> struct Type;
#define JAVA_TYPE(type, code, ...)                                                                                     \
    template <> struct Type<type> {                                                                                    \
        static constexpr const char* kCode = code;                                                                     \
        static constexpr auto kCall = __VA_ARGS__;                                                                     \
    };
JAVA_TYPE(void, "V", &JNIEnv::CallStaticVoidMethodA)
JAVA_TYPE(bool, "Z", &JNIEnv::CallStaticBooleanMethodA)
JAVA_TYPE(int, "I", &JNIEnv::CallStaticIntMethodA)
JAVA_TYPE(int64_t, "J", &JNIEnv::CallStaticLongMethodA)
JAVA_TYPE(float, "F", &JNIEnv::CallStaticFloatMethodA)
JAVA_TYPE(Text, "Ljava/lang/String;", &JNIEnv::CallStaticObjectMethodA)
JAVA_TYPE(Texts, "Ljava/util/HashMap;", &JNIEnv::CallStaticObjectMethodA)
JAVA_TYPE(Object, "Ljava/lang/Object;", &JNIEnv::CallStaticObjectMethodA)
#undef JAVA_TYPE

inline jvalue toValue(JNIEnv*, bool value) { return {.z = value}; }
inline jvalue toValue(JNIEnv*, int value) { return {.i = value}; }
inline jvalue toValue(JNIEnv* env, const Text& value) { return {.l = toString(env, value)}; }
inline jvalue toValue(JNIEnv* env, const Texts& value) { return {.l = cmap2jhashmap(env, value)}; }

inline void take(JNIEnv* env, jobject from, Text& to) { to = toText(env, from); }
inline void take(JNIEnv* env, jobject from, Object& to) { to = toObject(env, from); }
template <class T> void take(JNIEnv*, T from, T& to) { to = from; }

// A row of the table.
class Row {
public:
    constexpr Row(const char* owner, const char* name, bool member, std::string (*form)())
        : m_owner(owner),
          m_name(name),
          m_member(member),
          m_form(form)
    {}
    std::string_view owner() const { return m_owner; }
    void find(JNIEnv*, jclass owner);

protected:
    bool threw(JNIEnv*) const; // logs and clears it

    const char *const m_owner, *const m_name;
    const bool m_member;
    std::string (*const m_form)();
    jclass m_class = nullptr;
    jmethodID m_method = nullptr;
};

template <class> class Method;

template <class R, class... A> class Method<R(A...)> : public Row {
public:
    using Result = std::conditional_t<std::is_void_v<R>, bool, std::optional<R>>; // whether it ran, or what it gave

    constexpr Method(const char* owner, const char* name, bool member)
        : Row(owner, name, member, [] { return (std::string("(") + ... + Type<A>::kCode) + ")" + Type<R>::kCode; })
    {}
    Result operator()(const A&... values) const
    {
        return run(values...,
                   [this](JNIEnv* env, auto* list) { return (env->*Type<R>::kCall)(m_class, m_method, list); });
    }
    Result operator()(const Object& object, const A&... values) const
    {
        return run(values..., [&](JNIEnv* env, auto* list) { env->CallVoidMethodA(object.get(), m_method, list); });
    }

private:
    Result run(const A&... values, const auto& call) const
    {
        JNIEnv* env = m_method ? JNU_GetEnv() : nullptr;
        if (!env) return Result();
        const Frame frame(env);
        const jvalue list[] = {toValue(env, values)..., {}};
        if constexpr (std::is_void_v<R>) {
            call(env, list);
            return !threw(env);
        } else {
            const auto given = call(env, list);
            if (threw(env)) return Result();
            R result{};
            take(env, given, result);
            return result;
        }
    }
};

#define STATIC(owner, name, ...)                                                                                       \
    namespace owner {                                                                                                  \
    inline constinit Method<__VA_ARGS__> name(#owner, #name, false);                                                   \
    }
#define MEMBER(owner, name, ...)                                                                                       \
    namespace owner {                                                                                                  \
    inline constinit Method<__VA_ARGS__> name(#owner, #name, true);                                                    \
    }
#include "JavaMethods.inl"
#undef STATIC
#undef MEMBER

} // namespace Java
