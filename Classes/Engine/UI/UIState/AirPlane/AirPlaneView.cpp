#include "AirPlaneView.h"

#include "AirPlaneGame.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Load/SheetFrames.h"
#include "Engine/UI/UITables.h"

using stage::Box;
using stage::Motion;
using stage::Picture;
using stage::Ref;

namespace {

constexpr stage::Size kLandscape{1600, 800}; // its right edge goes on at the left
constexpr float kSkyPace = 40;               // points a second

// The near ones are larger and faster.
constexpr struct {
    float x, height, scale, pace; // height: a share of the screen's
} kClouds[] = {{200, 0.84f, 0.5f, 60},
               {900, 0.7f, 0.7f, 80},
               {500, 0.92f, 0.8f, 95},
               {1'300, 0.2f, 1.2f, 150},
               {50, 0.06f, 1.6f, 200}};

constexpr int kShotPics[] = {9010, 9018, 9019, 9020}, kThingPics[] = {0, 9014, 9015, 9016, 9011, 9012}, kOwnPic = 9017;

} // namespace

CAirPlaneView::CAirPlaneView(stage::Size screen) : m_Field(Ref<Node>::make()), m_Screen(screen)
{
    for (int n = 0; n < 2; ++n)
        if (auto sky = Picture::make("ArtRes/UI/skin/landscape.jpg")) {
            sky->anchor({0, 0});
            sky->stretch(kLandscape);
            sky->position({float(n) * kLandscape.w - kLandscape.w / 2, (screen.h - kLandscape.h) / 2});
            attach(sky);
            m_Sky.push_back(sky);
        }
    for (const auto& [x, height, scale, pace] : kClouds)
        if (auto cloud = Picture::make("ArtRes/UI/airplane/cloud@2x.png")) {
            cloud->scale({scale, scale});
            cloud->position({x, height * screen.h});
            attach(cloud);
            m_Clouds.push_back(cloud);
        }
    attach(m_Field);
}

void CAirPlaneView::Pass(float seconds)
{
    const auto pass = [seconds](Picture& picture, float pace, float end, float round) {
        const float x = picture.position().x + pace * seconds;
        picture.position({x >= end ? x - round : x, picture.position().y});
    };
    for (const auto& sky : m_Sky) pass(*sky, kSkyPace, kLandscape.w, 2 * kLandscape.w);
    for (size_t n = 0; n < m_Clouds.size(); ++n) {
        const float beyond = m_Clouds[n]->size().w * kClouds[n].scale;
        pass(*m_Clouds[n], kClouds[n].pace, m_Screen.w + beyond, m_Screen.w + 2 * beyond);
    }
}

Picture& CAirPlaneView::Next(int picture, const Box& place)
{
    if (m_nThings == m_Things.size()) {
        m_Things.push_back(Ref<Picture>::make());
        m_Field->attach(m_Things.back());
    }
    Picture& thing = *m_Things[m_nThings++];
    if (thing.tag() != picture) {
        thing.show(GetUIPic(picture));
        thing.tag(picture);
    }
    thing.stretch({place.w, place.h});
    thing.anchor({0.5f, 0.5f});
    thing.position({place.x + place.w / 2, place.y + place.h / 2});
    thing.rotation(0);
    thing.tint({});
    thing.visible(true);
    return thing;
}

void CAirPlaneView::Show(CAirPlaneGame& run, float step, float y)
{
    m_Field->position({0, y});
    m_nThings = 0;
    const auto at = [step](Box place, float pace) {
        place.x += pace * step;
        return place;
    };
    for (const auto& plane : run.planes) {
        Picture& picture = Next(kThingPics[plane.kind], at(plane.place, run.Pace()));
        picture.rotation(4 * std::sin((plane.place.x + plane.place.y) / 60)); // the wind rocks it
        if (plane.life < CAirPlaneGame::LifeOf(plane.kind)) picture.tint({255, 170, 150});
    }
    for (const auto& box : run.boxes) {
        Picture& picture = Next(kThingPics[box.kind], at(box.place, CAirPlaneGame::kBoxPace));
        picture.rotation(8 * std::sin(box.place.x / 50));
    }
    for (const auto& shot : run.shots) Next(kShotPics[shot.type], at(shot.place, -CAirPlaneGame::PaceOf(shot)));
    if (!run.over) Next(kOwnPic, run.own);
    for (size_t n = m_nThings; n < m_Things.size(); ++n) m_Things[n]->visible(false);

    for (const auto& burst : std::exchange(run.bursts, {})) {
        const auto* row = Row<_DBC_TOUSLE_EFFECT>(burst.effect);
        if (!row) continue;
        const std::string sheet(row->animation.sheet);
        const auto round = SheetRound(row->animation.folder + "/" + sheet + ".plist", sheet, row->animation.frames,
                                      row->animation.time);
        if (!round) continue;
        const auto picture = Ref<Picture>::make();
        picture->anchor({0.5f, 0.5f});
        picture->position(burst.middle);
        picture->run(Motion::row({round, Motion::call([](Node& node) { node.detachSelf(); })}));
        m_Field->attach(picture, 1);
    }
}

void CAirPlaneView::Clear()
{
    m_Field->detachAll();
    m_Things.clear();
    m_nThings = 0;
}
