// What an app was packed with, and the phone's reader of it.
#include "Android/Java.h"

#include <android/asset_manager_jni.h>
#include <filesystem>
#include <fstream>

struct AAssetManager {
    std::string folder;
    std::set<std::string> names; // as they stand in a package: written otherwise they find nothing
};

struct AAsset {
    std::ifstream file;
    std::string content;
};

AAssetManager* AAssetManager_fromJava(JNIEnv* env, jobject manager)
{
    const jfieldID reader = env->GetFieldID(env->GetObjectClass(manager), "reader", "J");
    return reinterpret_cast<AAssetManager*>(env->GetLongField(manager, reader));
}

AAsset* AAssetManager_open(AAssetManager* manager, const char* name, int)
{
    return manager->names.contains(name) ? new AAsset{std::ifstream(manager->folder + name, std::ios::binary)}
                                         : nullptr;
}

const void* AAsset_getBuffer(AAsset* asset)
{
    asset->content.assign(std::istreambuf_iterator(asset->file), {});
    return asset->content.data();
}

int64_t AAsset_getLength64(AAsset* asset) { return int64_t(asset->content.size()); }
void AAsset_close(AAsset* asset) { delete asset; }

JAVA_NATIVE(jlong, AssetManager, open, jstring name)
{
    const char* folder = env->GetStringUTFChars(name, nullptr);
    auto* manager = new AAssetManager{folder};
    env->ReleaseStringUTFChars(name, folder);
    for (const auto& file : std::filesystem::recursive_directory_iterator(manager->folder))
        if (file.is_regular_file()) manager->names.insert(file.path().string().substr(manager->folder.size()));
    return reinterpret_cast<jlong>(manager);
}

JAVA_NATIVE(void, AssetManager, close, jlong reader) { delete reinterpret_cast<AAssetManager*>(reader); }
