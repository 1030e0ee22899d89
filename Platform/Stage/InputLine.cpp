#include "Stage/InputLine.h"

#include "Stage/Inside.h"
#include "Stage/Motion.h"
#include "Stage/NineSlice.h"
#include "Stage/Painter.h"
#include "Stage/Screen.h"
#include "Stage/TextBlock.h"
#include "Stage/Utf8.h"

namespace stage {

namespace {

constexpr float kMargin = 8, kCaretWidth = 2, kBlink = 0.5f;

struct Clipped : Node {
    void drawTree(Painter& painter) override
    {
        painter.clip({0, 0, size().w, size().h});
        Node::drawTree(painter);
        painter.unclip();
    }
};

struct Plain : Node {
    void drawSelf(Painter& painter) override
    {
        const Size s = size();
        painter.polygon(std::array{Vec{0, 0}, Vec{s.w, 0}, Vec{s.w, s.h}, Vec{0, s.h}}, tint(), 255);
    }
};

std::string firstOf(const std::string& text, int characters)
{
    std::string_view rest = text;
    while (characters-- > 0 && Utf8::take(rest)) {}
    return text.substr(0, text.size() - rest.size());
}

void call(const std::function<void()>& handler)
{
    if (const auto own = handler) own(); // it may put another in its place
}

} // namespace

InputLine::InputLine() = default;
InputLine::~InputLine() = default;

Ref<InputLine> InputLine::make(Size size, const std::string& picture, const std::string& font, int fontSize)
{
    auto made = Ref<InputLine>::make();
    return made->furnish(size, picture, font, fontSize) ? made : nullptr;
}

bool InputLine::furnish(Size size, const std::string& picture, const std::string& font, int fontSize, int opacity)
{
    const auto frame = NineSlice::make(picture);
    if (!frame) return false;
    this->size(size);
    anchor({0.5f, 0.5f});
    frame->anchor({0, 0});
    frame->size(size);
    ground_ = Ref<Plain>::make();
    ground_->size(size);
    ground_->tint({0, 0, 0});
    body_ = Ref<Node>::make();
    body_->opacity(opacity);
    room_ = Ref<Clipped>::make();
    room_->position({kMargin, 0});
    room_->size({size.w - 2 * kMargin, size.h});
    line_ = TextBlock::make("", {.font = font, .size = fontSize, .vertical = 1}, {}, {0, size.h});
    line_->anchor({0, 0});
    caret_ = Ref<Plain>::make();
    caret_->size({kCaretWidth, float(fontSize)});
    caret_->anchor({0, 0.5f});
    caret_->visible(false);
    room_->attach(line_);
    room_->attach(caret_);
    body_->attach(frame);
    body_->attach(room_);
    attach(ground_);
    attach(body_);
    return true;
}

void InputLine::text(const std::string& text)
{
    text_ = firstOf(text, limit);
    line_->text(text_);
    layOut();
}

// The end of a long text shows while it is typed, else its beginning.
void InputLine::layOut()
{
    const float width = line_->size().w, room = room_->size().w - kCaretWidth;
    const float start = typing() ? std::min(0.0f, room - width) : 0;
    line_->position({start, 0});
    caret_->position({start + width, room_->size().h / 2});
}

bool InputLine::has(Vec design) const { return Box{0, 0, size().w, size().h}.has(body_->toNode(design)); }

bool InputLine::down(const Touch& touch)
{
    const Keep keep;
    if (!Inside::inSight(*this)) return false;
    if (has(touch.at)) return true;
    Typing::detach(*this);
    return false;
}

void InputLine::up(const Touch& touch)
{
    const Keep keep;
    if (typing() || !has(touch.at) || !Typing::attach(*this)) return;
    caret_->run(
        Motion::forever(Motion::row({Motion::show(), Motion::wait(kBlink), Motion::hide(), Motion::wait(kBlink)})));
    layOut();
    call(begun);
}

void InputLine::type(const std::string& whole)
{
    const std::string before = text_;
    text(whole);
    if (text_ != before) call(changed);
}

void InputLine::insert(const std::string& typed)
{
    const size_t end = typed.find('\n');
    type(text_ + typed.substr(0, end));
    if (end == std::string::npos) return;
    call(done);
    Typing::detach(*this);
}

void InputLine::backspace()
{
    std::string rest = text_;
    Utf8::dropLast(rest);
    type(rest);
}

void InputLine::keyboardHidden()
{
    caret_->stopAll();
    caret_->visible(false);
    layOut();
    if (onStage()) call(ended);
}

float InputLine::lift() const
{
    if (!typing()) return 0;
    const float keyboard = Typing::height() > 0 ? Typing::height() : Screen::design().h / 2;
    const Vec low = toDesign({0, 0});
    return low.y < keyboard ? toNode({low.x, keyboard}).y : 0;
}

void InputLine::drawTree(Painter& painter)
{
    const float up = lift();
    ground_->visible(up > 0); // else the texts that it lies on there would show through
    for (const auto& part : {ground_, body_}) part->position({0, up});
    Node::drawTree(painter);
}

} // namespace stage
