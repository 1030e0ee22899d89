// The pace of the game: one step does the host's events, the motions, the tickers, then the drawing.
#pragma once
#include "Stage/Shared.h"

namespace stage {

class Node;

// What the game is to the loop.
class Application {
public:
    virtual ~Application() = default;
    virtual bool launched() = 0; // shows a root, or there is nothing to run
    virtual void toBackground() {}
    virtual void toForeground() {}
    virtual void lowMemory() {}
};

// What a step has drawn and brought up, and what lives.
struct Counts {
    int drawCalls = 0, uploads = 0, nodes = 0, textures = 0;
};

namespace Loop {

bool start(Application&);
void show(Ref<Node> root);
Node* root();
void interval(double seconds);
void statistics(bool on);
void quit(); // the running update ends normally, nothing follows
bool quitting();
bool onGameThread();
bool settled(); // for ten steps nothing with an end has moved and no shown texture has waited for pixels
Counts counts();
void step(double seconds); // one step of this length, at once

} // namespace Loop
} // namespace stage
