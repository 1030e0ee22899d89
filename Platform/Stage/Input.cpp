#include "Stage/Input.h"

#include "Stage/Inside.h"
#include "Stage/Loop.h"
#include "Stage/Shared.h"
#include "Stage/Typing.h"

namespace stage {

namespace {

// A registration. Its number tells it from a later one of the same listener, or of another at the same place.
struct Entry {
    TouchListener* listener;
    int priority;
    bool swallow;
    uint64_t number;
};

struct Finger {
    Touch last;
    std::vector<uint64_t> claims; // the entries that follow it
};

struct Hands {
    std::vector<Entry> entries; // in the order in which they are asked
    std::vector<Finger> fingers;
    uint64_t numbers = 0;
    std::function<void(Key)> onKey;
};

Hands& hands()
{
    static auto& one = *new Hands;
    return one;
}

TouchListener* find(uint64_t number)
{
    const auto place = std::ranges::find(hands().entries, number, &Entry::number);
    return place == hands().entries.end() ? nullptr : place->listener;
}

Finger* finger(int id)
{
    const auto place = std::ranges::find(hands().fingers, id, [](const Finger& f) { return f.last.id; });
    return place == hands().fingers.end() ? nullptr : &*place;
}

// No keep is open here: each listener opens its own, so what one lets go of is gone for the next.
void press(const Touch& touch)
{
    hands().fingers.push_back({touch});
    const auto asked = hands().entries; // handlers come and go meanwhile
    for (const Entry& entry : asked) {
        if (!find(entry.number) || !entry.listener->down(touch) || !find(entry.number)) continue;
        if (Finger* claimed = finger(touch.id)) claimed->claims.push_back(entry.number);
        if (entry.swallow) return;
    }
}

void follow(const Touch& touch, void (TouchListener::*call)(const Touch&))
{
    Finger* known = finger(touch.id);
    if (!known) return;
    known->last = touch;
    const auto claims = known->claims;
    if (touch.phase != Touch::Move) hands().fingers.erase(hands().fingers.begin() + (known - hands().fingers.data()));
    for (const uint64_t number : claims)
        if (TouchListener* listener = find(number)) (listener->*call)(touch);
}

} // namespace

TouchListener::~TouchListener() { Input::drop(*this); }

void Input::listen(TouchListener& listener, int priority, bool swallow)
{
    assert(Loop::onGameThread());
    drop(listener);
    auto& entries = hands().entries;
    const auto place = std::ranges::lower_bound(entries, priority, {}, &Entry::priority);
    entries.insert(place, {&listener, priority, swallow, ++hands().numbers});
}

void Input::drop(TouchListener& listener)
{
    std::erase_if(hands().entries, [&](const Entry& entry) { return entry.listener == &listener; });
}

bool Input::isDown(int id) { return finger(id); }
void Input::onKey(std::function<void(Key)> call) { hands().onKey = std::move(call); }

void Inside::touch(const Touch& touch)
{
    switch (touch.phase) {
    case Touch::Down:
        if (const Finger* lost = finger(touch.id)) Inside::touch({touch.id, Touch::Cancel, lost->last.at});
        return press(touch);
    case Touch::Move:
        return follow(touch, &TouchListener::move);
    case Touch::Up:
        return follow(touch, &TouchListener::up);
    case Touch::Cancel:
        return follow(touch, &TouchListener::cancel);
    }
}

void Inside::cancelTouches()
{
    while (!hands().fingers.empty()) {
        const Touch last = hands().fingers.front().last;
        touch({last.id, Touch::Cancel, last.at});
    }
}

// The back key closes an open keyboard and goes no further.
void Inside::key(Key key)
{
    Keep keep;
    if (key == Key::Back && Typing::receiver()) return Inside::closeKeyboard();
    if (const auto call = hands().onKey) call(key);
}

} // namespace stage
