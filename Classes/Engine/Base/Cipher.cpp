/*
 * Deciphers a text in place by XOR with a key that repeats every 32 bytes; a text without the
 * marker passes unchanged.
 */
#include "Cipher.h"

#include "Engine/Base/FileInterFace.h"
#include "Stage/Log.h"

const std::string* ResourceKey()
{
    static const std::string& key = Config("ResourceKey");
    static const bool good = key.size() == kCipherKeySize ||
                             (stage::Log::error("\"ResourceKey\" is not %zu characters long", kCipherKeySize), false);
    return good ? &key : nullptr;
}

bool DeEncryptText(std::string& table)
{
    if (!table.starts_with(kCipherMarker)) return true;
    if (table.size() <= kCipherMarker.size() + kCipherKeySize) {
        stage::Log::line("***********error:text size:%d, < EncryptKeySize", int(table.size()));
        return true;
    }
    const std::string* key = ResourceKey();
    // Asked for before the marker is erased, so that a text without a usable key stays as it was.
    if (!key) return false;
    table.erase(0, kCipherMarker.size());
    for (size_t i = 0; i < table.size(); ++i) table[i] ^= (*key)[i % kCipherKeySize];
    return true;
}
