// Pictures on the graphics processor, and the store that has one for each path.
#pragma once
#include "Stage/Pixels.h"

namespace stage {

class Texture : public Shared {
public:
    Texture();
    ~Texture() override;
    virtual unsigned name(); // what is drawn, asked once a step; without pixels 0
    void reserve(int w, int h);
    void fill(Ref<Pixels>);
    Size size() const;
    bool ready() const;
    static void defaultFormat(int); // 0: 32 bits, 2: 16 without alpha, 6: 16 with
};

class TextureStore : public Shared {
public:
    static void install(Ref<TextureStore>); // before the first use
    static TextureStore& get();
    virtual Ref<Texture> add(const std::string& path);
    virtual void refill(Texture&, const std::string& path); // after the surface was lost
    Ref<Texture> find(const std::string& path);
    void missed(const std::string& path);
    bool missing(const std::string& path); // for 5 s after it was missed
    void drop(const std::string& path);
    void drop(Texture&);
    void dropUnused();
    void list(); // into the log

protected:
    std::map<std::string, Ref<Texture>> textures;
};

} // namespace stage
