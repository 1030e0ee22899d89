// Animations out of picture sheets, whose frames are numbered: "wolf_run_up_0.png", "wolf_run_up_1.png", ...
#pragma once
#include "Stage/Frame.h"
#include "Stage/Motion.h"

stage::Ref<stage::Frame> SheetFrame(const std::string& sheet, const std::string& name, int number);

// One round; missing frames leave the one before them. Null when none is there.
stage::Ref<stage::Motion> SheetRound(const std::string& sheet, const std::string& name, int frames, int frameMs,
                                     bool endsOnFirst = false);
// Below 0 for ever, else the call comes after the last time, also when there is nothing to play.
stage::Ref<stage::Motion> Repeated(stage::Ref<stage::Motion> round, int times, stage::Shared& owner,
                                   std::function<void()> whenOver);
