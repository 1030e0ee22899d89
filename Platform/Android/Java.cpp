#include "Java.h"

#include "Stage/Log.h"

#define JAVA_TEXT_OF(name) #name
#define JAVA_TEXT(name) JAVA_TEXT_OF(name)

namespace {

JavaVM* machine = nullptr;

// What texts and maps need of Java itself.
struct Classes {
    jclass text, map, object;
    jmethodID newText, bytes, newMap, put, get, keySet, toArray, toString;
    jstring utf8;
} java;

template <class T> T lasting(JNIEnv* env, T local) { return static_cast<T>(env->NewGlobalRef(local)); }

bool findClasses(JNIEnv* env)
{
    const auto owner = [env](const char* name) { return lasting(env, env->FindClass(name)); };
    java.text = owner("java/lang/String");
    java.map = owner("java/util/HashMap");
    java.object = owner("java/lang/Object");
    const jclass set = env->FindClass("java/util/Set");
    if (!java.text || !java.map || !java.object || !set) return false;
    java.newText = env->GetMethodID(java.text, "<init>", "([BLjava/lang/String;)V");
    java.bytes = env->GetMethodID(java.text, "getBytes", "(Ljava/lang/String;)[B");
    java.newMap = env->GetMethodID(java.map, "<init>", "()V");
    java.put = env->GetMethodID(java.map, "put", "(Ljava/lang/Object;Ljava/lang/Object;)Ljava/lang/Object;");
    java.get = env->GetMethodID(java.map, "get", "(Ljava/lang/Object;)Ljava/lang/Object;");
    java.keySet = env->GetMethodID(java.map, "keySet", "()Ljava/util/Set;");
    java.toArray = env->GetMethodID(set, "toArray", "()[Ljava/lang/Object;");
    java.toString = env->GetMethodID(java.object, "toString", "()Ljava/lang/String;");
    java.utf8 = lasting(env, env->NewStringUTF("utf-8"));
    return !env->ExceptionCheck();
}

// Null when it threw.
jobject checked(JNIEnv* env, jobject made)
{
    if (!env->ExceptionCheck()) return made;
    env->ExceptionClear();
    return nullptr;
}

std::string className(std::string_view owner)
{
    std::string name = JAVA_TEXT(JAVA_PACKAGE) "/" + std::string(owner);
    std::ranges::replace(name, '_', '/');
    for (size_t at; (at = name.find("/1")) != std::string::npos;) name.replace(at, 2, "_");
    return name;
}

// A thread of our own belongs to Java from its first call until it ends.
JNIEnv* attach()
{
    const auto enter =
        []<class E>(jint (JavaVM::*attach)(E**, void*)) { // the desktop's header differs from the phone's
            E* env = nullptr;
            return (machine->*attach)(&env, nullptr) == JNI_OK ? static_cast<JNIEnv*>(env) : nullptr;
        };
    struct Attached {
        ~Attached() { machine->DetachCurrentThread(); }
    };
    JNIEnv* env = enter(&JavaVM::AttachCurrentThreadAsDaemon);
    if (env) static thread_local const Attached untilTheEnd;
    return env;
}

} // namespace

JNIEnv* JNU_GetEnv()
{
    void* env = nullptr;
    if (!machine || machine->GetEnv(&env, JNI_VERSION_1_4) == JNI_OK) return static_cast<JNIEnv*>(env);
    return attach();
}

jstring Java::toString(JNIEnv* env, const Text& text)
{
    const jbyteArray bytes = env->NewByteArray(jsize(text.size()));
    if (!checked(env, bytes)) return nullptr;
    env->SetByteArrayRegion(bytes, 0, jsize(text.size()), reinterpret_cast<const jbyte*>(text.data()));
    return static_cast<jstring>(checked(env, env->NewObject(java.text, java.newText, bytes, java.utf8)));
}

Java::Text Java::toText(JNIEnv* env, jobject string)
{
    if (!string || !env->IsInstanceOf(string, java.text)) return "";
    const auto bytes = static_cast<jbyteArray>(checked(env, env->CallObjectMethod(string, java.bytes, java.utf8)));
    if (!bytes) return "";
    Text text(env->GetArrayLength(bytes), '\0');
    env->GetByteArrayRegion(bytes, 0, jsize(text.size()), reinterpret_cast<jbyte*>(text.data()));
    return text;
}

jobject Java::cmap2jhashmap(JNIEnv* env, const Texts& texts)
{
    const jobject map = checked(env, env->NewObject(java.map, java.newMap));
    for (const auto& [key, value] : texts) {
        if (!map) break;
        const Frame frame(env);
        checked(env, env->CallObjectMethod(map, java.put, toString(env, key), toString(env, value)));
    }
    return map;
}

Java::Texts Java::jmap2cmap(JNIEnv* env, jobject map)
{
    const Frame frame(env);
    const jobject keys = map ? checked(env, env->CallObjectMethod(map, java.keySet)) : nullptr;
    const auto list =
        keys ? static_cast<jobjectArray>(checked(env, env->CallObjectMethod(keys, java.toArray))) : nullptr;
    if (!list) stage::Log::line("param is NULL");
    Texts texts;
    for (jsize i = 0; list && i < env->GetArrayLength(list); ++i) {
        const Frame each(env);
        const jobject key = env->GetObjectArrayElement(list, i);
        const jobject value = checked(env, env->CallObjectMethod(map, java.get, key));
        const Text name = toText(env, key);
        if (!name.empty() && value && env->IsInstanceOf(value, java.text)) texts[name] = toText(env, value);
    }
    return texts;
}

Java::Object Java::toObject(JNIEnv* env, jobject object)
{
    if (!object) return nullptr;
    return {env->NewGlobalRef(object), [](jobject kept) {
                if (JNIEnv* env = JNU_GetEnv()) env->DeleteGlobalRef(kept);
            }};
}

bool Java::find(JavaVM* vm)
{
    static Row* const rows[] = {
#define STATIC(owner, name, ...) &owner::name,
#define MEMBER STATIC
#include "JavaMethods.inl"
#undef MEMBER
#undef STATIC
    };
    machine = vm;
    JNIEnv* env = JNU_GetEnv();
    if (!env || !findClasses(env)) return false;
    std::string_view owner;
    jclass found = nullptr;
    for (Row* row : rows) {
        if (std::exchange(owner, row->owner()) != row->owner()) {
            const std::string name = className(owner);
            found = static_cast<jclass>(checked(env, env->FindClass(name.c_str())));
            found ? (void)(found = lasting(env, found)) : stage::Log::line("the host has no class %s", name.c_str());
        }
        if (found) row->find(env, found);
    }
    return true;
}

void Java::Row::find(JNIEnv* env, jclass owner)
{
    const std::string form = m_form();
    m_class = owner;
    m_method =
        m_member ? env->GetMethodID(owner, m_name, form.c_str()) : env->GetStaticMethodID(owner, m_name, form.c_str());
    if (m_method) return;
    env->ExceptionClear();
    stage::Log::line("the host has no %s.%s%s", m_owner, m_name, form.c_str());
}

bool Java::Row::threw(JNIEnv* env) const
{
    const jthrowable thrown = env->ExceptionOccurred();
    if (!thrown) return false;
    env->ExceptionClear();
    const Text what = toText(env, checked(env, env->CallObjectMethod(thrown, java.toString)));
    stage::Log::error("%s.%s%s threw %s", m_owner, m_name, m_form().c_str(), what.c_str());
    return true;
}
