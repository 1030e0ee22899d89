#include "Stage/Typing.h"

#include "Stage/Host.h"
#include "Stage/Inside.h"
#include "Stage/Loop.h"

namespace stage {

namespace {

constexpr int64_t kOtherComes = 500'000; // microseconds

struct Desk {
    TextReceiver* receiver = nullptr;
    int64_t since = 0;  // when it took the keyboard over from another one
    bool shown = false; // the host has reported the keyboard that the receiver asked for
    float height = 0;
};

Desk& desk()
{
    static auto& one = *new Desk;
    return one;
}

// The receiver is told that it has lost the keyboard.
void letGo()
{
    if (TextReceiver* before = std::exchange(desk().receiver, nullptr)) before->keyboardHidden();
}

void close()
{
    desk().shown = false;
    Host::calls().keyboard(false, false);
}

} // namespace

TextReceiver::~TextReceiver()
{
    if (desk().receiver != this) return;
    desk().receiver = nullptr;
    close();
}

bool Typing::attach(TextReceiver& receiver)
{
    assert(Loop::onGameThread());
    Keep keep;
    Desk& d = desk();
    if (d.receiver != &receiver) {
        if ((d.receiver && !d.receiver->canDetach()) || !receiver.canAttach()) return false;
        d.since = d.receiver ? Inside::nowUs() : 0;
        letGo();
        d.receiver = &receiver;
    }
    Host::calls().keyboard(true, receiver.secret());
    return true;
}

bool Typing::detach(TextReceiver& receiver)
{
    Keep keep;
    if (desk().receiver != &receiver || !receiver.canDetach()) return false;
    close();
    letGo();
    return true;
}

TextReceiver* Typing::receiver() { return desk().receiver; }
float Typing::height() { return desk().height; }

// Whatever the receiver says: the keyboard is gone, or nobody sees what it types into.
void Inside::closeKeyboard()
{
    Keep keep;
    if (!desk().receiver) return;
    desk().receiver->canDetach();
    close();
    letGo();
}

bool Inside::inSight(const Node& node)
{
    for (const Node* place = &node; place; place = place->parent())
        if (!place->visible()) return false;
    return node.onStage();
}

void Inside::watchTyping()
{
    if (desk().receiver && !inSight(desk().receiver->node())) closeKeyboard();
}

void Inside::typed(const std::string& text)
{
    Keep keep;
    if (desk().receiver) desk().receiver->insert(text);
}

void Inside::erased()
{
    Keep keep;
    if (desk().receiver) desk().receiver->backspace();
}

void Inside::keyboard(KeyboardPhase phase, float height)
{
    Keep keep;
    Desk& d = desk();
    d.height = phase == KeyboardPhase::Hidden ? 0 : height;
    if (!d.receiver) return;
    switch (phase) {
    case KeyboardPhase::WillShow:
        return d.receiver->keyboardWillShow();
    case KeyboardPhase::Shown:
        d.shown = true;
        return d.receiver->keyboardShown();
    case KeyboardPhase::WillHide:
        return d.receiver->keyboardWillHide();
    case KeyboardPhase::Hidden: // or it is news of that of the receiver before: phones have another one for passwords
        if (d.shown && nowUs() - d.since > kOtherComes) closeKeyboard();
    }
}

} // namespace stage
