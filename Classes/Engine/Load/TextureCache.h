// Pictures by path. One that the index knows is there at once with its size; its pixels come from the background or
// from the server. What can't be read is an empty picture.
#pragma once
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Load/MyImage.h"
#include "Stage/Frame.h"

#include <future>

class CMyTextureCache : public stage::TextureStore {
public:
    // Null: there is no memory for it, or it has to be fetched and the callback will ask again.
    stage::Ref<stage::Texture> addImage(const std::string& path, CallBackFunction callback = nullptr, int64_t key = 0,
                                        int64_t value = 0);
    stage::Ref<stage::Texture> add(const std::string& path) override { return addImage(path); }
    void refill(stage::Texture& texture, const stage::Bytes& file, const std::string& path) override;
    void ReadAhead(const std::string& path); // on another core, for who shows it soon
    void ForgetAhead() { m_ahead.clear(); }  // an update may have brought others
    void Renew();                            // what was shown before the server told what is new
    void MakeWay(const std::string& path);   // for a newer one, which takes its place right after that
    stage::Ref<stage::Texture> FindTexture(const std::string& path); // the empty picture when it isn't here

    bool IsCanNewMemory(int sizeHint); // the first refusal is shown
    static bool IsCanNewMapMemory();
    static bool IsPathCheckMemory(std::string_view path);

    static inline int s_nMemoryLimit = 50;    // megabytes that stay free
    static inline bool m_isAsyncLoad = false; // the queues of the background stand

private:
    stage::Ref<stage::Texture> AddMapTile(const std::string& path, CallBackFunction callback, int64_t key,
                                          int64_t value);
    stage::Ref<stage::Texture> ReadNow(const std::string& path);
    stage::Ref<stage::Texture> ReadBeside(const std::string& path);
    stage::Ref<stage::Texture> Announce(const std::string& path, int width, int height);
    stage::Ref<stage::Texture> Empty();

    stage::Ref<stage::Texture> m_empty;
    std::map<std::string, std::future<stage::Ref<CMyImage>>> m_ahead; // by their whole path: an update brings another
    bool m_warned = false;
};

// Frames by name. Sheets that the index knows are not read.
class CMySpriteFrameCache : public stage::FrameStore {
public:
    bool load(const std::string& sheet) override;
    stage::Ref<stage::Frame> FindSpriteFrame(const std::string& name); // an empty one when there is none
};

void RegisterPictureCaches(); // before the first picture
CMyTextureCache* TextureCache();
CMySpriteFrameCache* SpriteFrameCache();
