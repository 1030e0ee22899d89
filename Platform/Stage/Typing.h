// The keyboard and the one box that has it.
#pragma once
#include "Stage/Node.h"

namespace stage {

class TextReceiver {
public:
    virtual ~TextReceiver();
    virtual bool canAttach() { return true; }
    virtual bool canDetach() { return true; }
    virtual bool secret() { return false; }
    virtual void insert(const std::string&) {}
    virtual void backspace() {}
    virtual Node& node() = 0;
    virtual void keyboardWillShow() {}
    virtual void keyboardShown() {}
    virtual void keyboardWillHide() {}
    virtual void keyboardHidden() {}
};

namespace Typing {
bool attach(TextReceiver&);
bool detach(TextReceiver&);
TextReceiver* receiver();
float height(); // of the keyboard, in points
} // namespace Typing

} // namespace stage
