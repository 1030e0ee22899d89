// What one sees of the aeroplane game: an evening sky that passes by, and all that flies.
#pragma once
#include "Stage/Picture.h"

class CAirPlaneGame;

class CAirPlaneView : public stage::Node {
public:
    explicit CAirPlaneView(stage::Size screen);
    void Pass(float seconds); // the sky
    void Show(CAirPlaneGame& run, float step,
              float y); // so much of the next step is over; the field begins at this height
    void Clear();       // the sky alone is left

private:
    stage::Picture& Next(int picture, const stage::Box& place);
    stage::Ref<stage::Node> m_Field;
    std::vector<stage::Ref<stage::Picture>> m_Sky, m_Clouds, m_Things;
    size_t m_nThings = 0; // that are seen
    const stage::Size m_Screen;
};
