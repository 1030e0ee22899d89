// The phone's reader of what is installed, as far as the client uses it.
#pragma once
#include <cstdint>

struct AAssetManager;
struct AAsset;

extern "C" {

enum { AASSET_MODE_BUFFER = 3 };
AAsset* AAssetManager_open(AAssetManager*, const char* name, int mode);
const void* AAsset_getBuffer(AAsset*);
int64_t AAsset_getLength64(AAsset*);
void AAsset_close(AAsset*);

} // extern "C"
