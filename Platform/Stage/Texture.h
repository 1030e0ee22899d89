// Pictures on the graphics processor, and the store that has one for each path.
#pragma once
#include "Stage/Pixels.h"

namespace stage {

class Texture : public Shared {
public:
    Texture();
    ~Texture() override;
    virtual unsigned name();    // what is drawn, asked once a step; without pixels 0
    void reserve(int w, int h); // its size, before there are pixels
    void fill(Ref<Pixels>);     // again, too; pixels of another size are stretched
    Size size() const { return size_; }
    bool ready() const { return filled_; }
    bool drawable() const { return onSurface() && !fresh_; } // at once, and not only some steps later
    void cut() { cut_ = true; }                              // somebody knows places in it
    bool ofOnePath(const Texture& other) const { return !path_.empty() && path_ == other.path_; }

protected:
    bool onSurface() const; // its name still means something
    unsigned newName();     // bound, smooth, with clamped edges
    void dropName();
    Size size_;
    bool filled_ = false;
    unsigned name_ = 0;

private:
    friend class Renderer;
    friend class TextureStore;
    void goUp();
    void comeBack();

    std::string path_; // where its pixels come from again when the surface was lost
    Bytes file_;       // or out of this, if there is another one by now
    bool cut_ = false;
    Ref<Pixels> pixels_;                 // until they are up; for good without a path
    bool fresh_ = false, blank_ = false; // pixels that aren't up yet; nothing to be seen in them
    unsigned surface_ = 0, cameBack_ = 0;

    struct { // while drawing
        unsigned step = 0, name = 0, call = 0;
        int unit = 0;
    } use_;
};

class TextureStore : public Shared {
public:
    static void install(Ref<TextureStore>); // before the first use
    static TextureStore& get();
    virtual Ref<Texture> add(const std::string& path);                         // null, and one line, when there is none
    virtual void refill(Texture&, const Bytes& file, const std::string& path); // after the surface was lost
    void supersede(const std::string& path); // before another file takes its place: who shows parts of it keeps it
    Ref<Texture> find(const std::string& path);
    bool missed(const std::string& path);  // true the first time: then it is told
    bool missing(const std::string& path); // for 5 s after it was missed
    void drop(const std::string& path);
    void drop(Texture&);
    void dropUnused(); // what nobody else holds
    void dropUnseen(); // the pixels of what is long out of sight; they are read again when it is shown
    void list();       // into the log

protected:
    Ref<Texture> keep(const std::string& path, Ref<Texture>); // the way into the store
    std::map<std::string, Ref<Texture>> textures;

private:
    std::map<std::string, int64_t> missed_;
};

// What a sheet, a font or the like calls its picture lies beside it. Where it says nothing, or both have got a new name
// since, the picture is called like the file.
std::string pictureOf(const std::string& file, const std::string& name);

} // namespace stage
