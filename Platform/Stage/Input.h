// Fingers and keys. A listener that claims a finger gets the rest of its way.
#pragma once
#include "Stage/Values.h"

namespace stage {

class TouchListener {
public:
    virtual ~TouchListener(); // a listener that dies is dropped
    virtual bool down(const Touch&) { return false; }
    virtual void move(const Touch&) {}
    virtual void up(const Touch&) {}
    virtual void cancel(const Touch&) {}
};

namespace Input {
void listen(TouchListener&, int priority, bool swallow); // lower priorities first, among equals the latest
void drop(TouchListener&);
bool isDown(int id);
void onKey(std::function<void(Key)>);
} // namespace Input

} // namespace stage
