#pragma once
#include <android/asset_manager.h>
#include <jni.h>

extern "C" AAssetManager* AAssetManager_fromJava(JNIEnv*, jobject manager);
