// One line to type in, on a picture of its own.
#pragma once
#include "Stage/Input.h"
#include "Stage/Typing.h"

namespace stage {

class InputLine : public Node, public TouchListener, public TextReceiver {
public:
    static Ref<InputLine> make(Size, const std::string& picture, const std::string& font, int fontSize);
    void text(const std::string&);
    std::string text() const;

    int limit = 80; // characters
    std::function<void()> begun, changed, done, ended;
};

} // namespace stage
