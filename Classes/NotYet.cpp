// What is called already but not built yet, one line each. Whoever builds a piece deletes its lines here.
#include "NotYet.h"

#include "Stage/Inside.h"
#include "Stage/Painter.h"

// clang-format off
namespace stage::Inside {
void touch(const Touch&) NOT_YET(touch)
void cancelTouches() NOT_YET(cancelTouches)
void key(Key) NOT_YET(key)
void typed(const std::string&) NOT_YET(typed)
void erased() NOT_YET(erased)
void keyboard(KeyboardPhase, float) NOT_YET(keyboard)
void stepMotions(float) NOT_YET(stepMotions)
void stepTickers(float) NOT_YET(stepTickers)
void dropTickers() NOT_YET(dropTickers)
bool moving() NOT_YET(moving)
void drawStage(Node*) NOT_YET(drawStage)
bool waitingForPixels() NOT_YET(waitingForPixels)
void surfaceGone() NOT_YET(surfaceGone)
void surfaceNew() NOT_YET(surfaceNew)
void dropParsed() NOT_YET(dropParsed)
Drawn drawn() NOT_YET(drawn)
} // namespace stage::Inside

void stage::Node::stopAll() NOT_YET(stage::Node::stopAll)
void stage::Node::cancelAll() NOT_YET(stage::Node::cancelAll)
void stage::Painter::draw(Node&) NOT_YET(stage::Painter::draw)
