// Named parts of sheets.
#pragma once
#include "Stage/Texture.h"

namespace stage {

class Frame : public Shared {
public:
    Frame(Ref<Texture>, Box place);
    Ref<Texture> texture;
    Box place;  // in the picture, from the top left
    Vec offset; // middle of the frame minus middle of the untrimmed canvas, y up
    Size whole; // the untrimmed canvas

private:
    friend class FrameStore;
    size_t sheet_ = 0; // which it came with
};

class FrameStore : public Shared {
public:
    static void install(Ref<FrameStore>); // before the first use
    static FrameStore& get();
    virtual bool load(const std::string& sheet); // once for each sheet
    Ref<Frame> find(const std::string& name);
    void add(const std::string& sheet, const std::string& name, Ref<Frame>); // the first of a name wins
    void drop(const std::string& sheet);
    void drop(const Texture& picture);
    void dropUnused(); // what nobody else holds; sheets can be loaded again then

protected:
    std::map<std::string, Ref<Frame>> frames;
    std::set<std::string> loaded;
};

} // namespace stage
