// One line to type in, on a picture of its own.
#pragma once
#include "Stage/Input.h"
#include "Stage/Typing.h"

namespace stage {

class TextBlock;

// Whoever makes one listens to touches with it. Where the keyboard would cover it, it is drawn and touched above.
class InputLine : public Node, public TouchListener, public TextReceiver {
public:
    InputLine();
    ~InputLine() override;
    static Ref<InputLine> make(Size, const std::string& picture, const std::string& font, int fontSize);
    void text(const std::string&); // cut at the limit
    const std::string& text() const { return text_; }

    int limit = 80;                                    // characters
    std::function<void()> begun, changed, done, ended; // for what the player does

    bool down(const Touch&) override;
    void up(const Touch&) override;
    void insert(const std::string&) override;
    void backspace() override;
    void keyboardHidden() override;
    Node& node() override { return *this; }
    void drawTree(Painter&) override;

protected:
    // False when there is no such picture.
    bool furnish(Size, const std::string& picture, const std::string& font, int fontSize, int opacity = 255);

private:
    bool typing() const { return Typing::receiver() == this; }
    bool has(Vec design) const;
    float lift() const; // over the keyboard
    void type(const std::string& whole);
    void layOut();

    std::string text_;
    Ref<Node> ground_, body_, room_, caret_; // the room is what the text is clipped to
    Ref<TextBlock> line_;
};

} // namespace stage
