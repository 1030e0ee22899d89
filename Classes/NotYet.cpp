// What is called already but not built yet, one line each. Whoever builds a piece deletes its lines here.
#include "NotYet.h"

#include "Stage/Inside.h"
#include "Stage/Painter.h"
#include "Stage/Picture.h"

// clang-format off
namespace stage::Inside {
void drawStage(Node*) NOT_YET(drawStage)
bool waitingForPixels() NOT_YET(waitingForPixels)
void surfaceGone() NOT_YET(surfaceGone)
void surfaceNew() NOT_YET(surfaceNew)
void dropParsed() NOT_YET(dropParsed)
Drawn drawn() NOT_YET(drawn)
} // namespace stage::Inside

void stage::Painter::draw(Node&) NOT_YET(stage::Painter::draw)
void stage::Picture::showFrame(Ref<Frame>) NOT_YET(stage::Picture::showFrame)
void stage::Picture::drawSelf(Painter&) NOT_YET(stage::Picture::drawSelf)
stage::Picture::Picture() {}
stage::Frame::Frame(Ref<Texture> texture, Box place) : texture(texture), place(place) {}
