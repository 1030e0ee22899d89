// The development scenes: each shows a part of the client by itself. A new one needs its file and a line here.
#pragma once
#include "Stage/Node.h"

// name, what it shows
#define SCENES(SCENE)                                                                                                  \
    SCENE(crowd, "a hundred creatures with names and bars, all moving")                                                \
    SCENE(folk, "who lives in the sample world: everybody, in all directions")                                         \
    SCENE(gallery, "every control of the windows, in the look they share")                                             \
    SCENE(life, "who lives in the world, with names, bars and numbers")                                                \
    SCENE(puppets, "a fight in a window, played back")                                                                 \
    SCENE(text, "texts in all sizes: plain, outlined, wrapped, turned")                                                \
    SCENE(tips, "every story that a tooltip tells, and every kind of shop")                                            \
    SCENE(wardrobe, "people in a window, with all that they wear")

#define SCENE(name, text) stage::Ref<stage::Node> name();
namespace host::Scenes {
SCENES(SCENE)
}
#undef SCENE
