// What the parts of the layer ask of each other, and nobody above it.
#pragma once
#include "Stage/Host.h"
#include "Stage/Shared.h"

namespace stage {

class Node;

namespace Inside {

// The host's side.
int64_t nowUs();
void takeThread();                      // the calling thread is the game thread from now on
void post(std::function<void()> event); // for the next step; from any thread
void deliverEvents();
void touch(const Touch&); // in design points
void cancelTouches();
void key(Key);
void typed(const std::string&);
void erased();
void keyboard(KeyboardPhase, float height); // in points
void closeKeyboard();
bool inSight(const Node&); // on stage, and neither it nor what it hangs in is hidden
void watchTyping();        // nobody types into what has gone out of sight
void lowMemory();

// One step.
constexpr double kClose = 1e-5; // seconds that rounding may take from a sum of steps
uint64_t stepNumber();          // of the step at hand, or of the last one
bool ended();                   // nothing happens any more
void stepMotions(float seconds);
void stepTickers(float seconds);
void dropTickers();
void drawStage(Node* root);
Node* statistics();      // a text above everything, or null
bool moving();           // a motion with an end has run in the last step
bool waitingForPixels(); // a texture that was shown in it has none yet

// The stage and its surface.
void stage(Node* root); // this tree is on stage, the one before leaves; null: nothing is
void haveSurface(bool);
void surfaceGone(); // every GL name is dead
void surfaceNew();
void dropSheets(); // low memory
void dropGlyphs();
int nodes(); // that live
int textures();

} // namespace Inside
} // namespace stage
