#include "FlightPath.h"

#include "Game/Object/World/ObjectManager.h"
#include "Stage/Log.h"

using stage::Picture;
using stage::Ref;
using stage::Vec;

namespace {

Ref<CObject_Athletic> Carrying(Ref<Picture> picture)
{
    if (!picture) return nullptr;
    auto node = Ref<CObject_Athletic>::make();
    node->attach(std::move(picture));
    return node;
}

std::optional<Vec> PlaceOf(int object)
{
    const CObjectManager* objects = CObjectManager::GetMe();
    const auto* found = objects ? objects->FindObject<CObject_Map>(object) : nullptr;
    return found ? std::optional(found->GetOpenGLPosition()) : std::nullopt;
}

// Never farther than the goal; false when it is reached.
bool StepTowards(CObject_Athletic& node, Vec goal, float length)
{
    const Vec way = goal - node.position();
    const float left = std::hypot(way.x, way.y);
    node.position(left <= length ? goal : node.position() + way * (length / left));
    return left > length;
}

} // namespace

Ref<CObject_Athletic> CObject_Athletic::create(const std::string& picture) { return Carrying(Picture::make(picture)); }

Ref<CObject_Athletic> CObject_Athletic::create(const std::string& sheet, const std::string& frame)
{
    if (sheet.empty() || frame.empty()) return nullptr;
    stage::FrameStore::get().load(sheet + ".plist");
    return Carrying(Picture::make(stage::FrameStore::get().find(frame)));
}

void CObject_Athletic::pushPath(std::unique_ptr<CEmitterPath> path)
{
    if (!path) return stage::Log::line(" NULL path ");
    m_Paths.push_back(std::move(path));
}

void CObject_Athletic::PlayEffect()
{
    m_Flight = everyFrame([this](float seconds) { Fly(seconds); });
    if (!m_Paths.empty()) m_Paths.front()->Start(*this);
}

void CObject_Athletic::Fly(float seconds)
{
    if (m_Paths.empty()) return detachSelf();
    if (m_Paths.front()->update(*this, seconds)) return;
    m_Paths.pop_front();
    if (!m_Paths.empty()) m_Paths.front()->Start(*this);
}

void CParaCurvePath::Start(CObject_Athletic& node)
{
    m_Start = node.position();
    m_fSeconds = 0;
}

bool CParaCurvePath::update(CObject_Athletic& node, float seconds)
{
    m_fSeconds += seconds;
    const float far = m_fSeconds * 1'000 * m_Throw.speed;
    const float part = far / (m_Throw.distance == 0 ? 1 : m_Throw.distance);
    node.position(m_Start + Vec{m_Throw.toLeft ? -far : far, m_Throw.height * part * (2 - part)});
    return far <= m_Throw.reach;
}

void CLinePath::Start(CObject_Athletic& node) { node.position(m_From); }

bool CLinePath::update(CObject_Athletic& node, float seconds) { return StepTowards(node, m_To, m_fSpeed * seconds); }

bool CLinePathEx::update(CObject_Athletic& node, float seconds)
{
    if (m_fLeft <= 0) return false;
    const float step = seconds * m_fSpeed;
    m_fLeft -= std::abs(step);
    node.position(node.position() + (m_bVertical ? Vec{0, step} : Vec{step, 0}));
    return true;
}

bool CFollowTargetPath::update(CObject_Athletic& node, float seconds)
{
    constexpr float speed = 350, near = 32;
    const auto goal = PlaceOf(m_nObject);
    if (!goal || !StepTowards(node, *goal, speed * seconds)) return false;
    const Vec left = *goal - node.position();
    return std::abs(left.x) >= near || std::abs(left.y) >= near;
}

bool CPointPath::update(CObject_Athletic& node, float seconds)
{
    const auto place = PlaceOf(m_nObject);
    if (place) node.position(*place);
    return place && CPlaySceneEffectPath::update(node, seconds);
}
