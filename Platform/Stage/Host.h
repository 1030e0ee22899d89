// The door between the layer and whoever owns the window: the phone's activity, the desktop host, the tests.
#pragma once
#include "Stage/Values.h"

namespace stage {

enum class KeyboardPhase { WillShow, Shown, WillHide, Hidden };

// What the host does for us.
class HostCalls {
public:
    virtual ~HostCalls() = default;
    virtual void keyboard(bool open, bool secret) {}
    virtual void alert(const std::string& title, const std::string& text);
    virtual void finish() {}
    virtual float dpi() { return 0; }         // 0: not known
    virtual std::string font() { return ""; } // a file with Chinese glyphs
};

namespace Host {

// Called by the host. Frames and surface belong to the game thread; the rest may come on any thread and is delivered in
// the next step.
void folders(const std::string& installed, const std::string& writable);
bool frame(); // waits until a step is due; false: the game has ended
void background();
void foreground();
void surfaceGone(); // with its drawing context still current; else all pictures stay there until the next surface
void closed();
void touch(Touch::Phase, int id, float x, float y); // pixels from the top left
void key(Key);
void typed(const std::string&);
void erased();
void keyboard(KeyboardPhase, float height); // pixels; 0: not known
void lowMemory();

// Called by the game.
void use(HostCalls&);
HostCalls& calls();
int64_t nowMs(); // time of day at program start plus the time since, sleep included; from any thread
void alert(const std::string& title, const std::string& text); // each text once per run; from any thread

void clock(std::function<int64_t()> microseconds); // tests set the pace; an empty function gives the real one back

} // namespace Host
} // namespace stage
