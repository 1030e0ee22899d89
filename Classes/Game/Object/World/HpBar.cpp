#include "HpBar.h"

#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/World/FloatingNumber.h"
#include "Game/Object/World/OverheadName.h"
#include "Game/Object/World/PlayerMySelf.h"

using stage::Picture;
using stage::Ref;
using stage::Vec;

namespace {

constexpr int kBack = 7'001, kFill = 7'002, kDodge = 7'003, kCritical = 7'004, kMoney = 7'005; // coin, gold, bound gold

// It leaves by itself when it has flown its way.
void Launch(const Ref<CObject_Athletic>& node, Vec from, std::unique_ptr<CEmitterPath> path)
{
    if (!node) return;
    node->position(from);
    CRenderSystem::AddSenceChild(LAYER_BEYOND, node);
    node->pushPath(std::move(path));
    node->PlayEffect();
}

std::unique_ptr<CEmitterPath> Rise(float speed)
{
    constexpr float distance = 100;
    return std::make_unique<CLinePathEx>(distance, speed);
}

std::unique_ptr<CEmitterPath> Throw(bool toLeft)
{
    return std::make_unique<CParaCurvePath>(
        CParaCurvePath::Throw{.distance = 60, .height = 160, .reach = 100, .toLeft = toLeft, .speed = 0.15f});
}

} // namespace

CBloodProcess::CBloodProcess(const CObject_PlayerNPC& owner)
    : m_Owner(owner),
      m_Back(Picture::make(GetUIPic(kBack))),
      m_Fill(Picture::make(GetUIPic(kFill)))
{
    if (!m_Back || !m_Fill) return;
    m_Fill->anchor({0, 0.5f});
    m_Fill->position({-m_Back->size().w / 2, 0});
    m_Board->attach(m_Back);
    m_Board->attach(m_Fill);
}

void CBloodProcess::SetPosition(Vec place)
{
    const bool player = m_Owner.GetNpcType() == NPC_Player, target = IsOwnTarget(m_Owner);
    const bool lives = m_Owner.GetHp() >= 1 && m_Owner.GetNpcType() != NPC_Gathering;
    const bool wanted = target || (Settings().ShowHp != 0 && m_Owner.IsEnable(CObject::Visible));
    const bool shows = m_Back && lives && wanted;
    m_Board->visible(shows);
    if (!shows) return;
    CRenderSystem::AddSenceChild(LAYER_BEYOND, m_Board);
    m_Board->position({std::trunc(place.x), std::trunc(place.y) + (player ? 90.0f : 80.0f)});
    if (m_nShownHp != m_Owner.GetHp() || m_nShownMax != m_Owner.GetMaxHp()) UpdateProcess();
    const bool hurt = target && !player && m_nShownHp < m_nShownMax;
    SetHpNumber(hurt ? tostring(m_nShownHp) + "/" + tostring(m_nShownMax) : "");
}

void CBloodProcess::UpdateProcess()
{
    m_nShownHp = m_Owner.GetHp();
    m_nShownMax = m_Owner.GetMaxHp();
    const float share = std::clamp(float(m_nShownHp) / float(std::max(m_nShownMax, 1)), 0.0f, 1.0f);
    m_Fill->place({0, 0, share * m_Back->size().w, m_Fill->texture()->size().h});
}

void CBloodProcess::SetHpNumber(const std::string& text)
{
    constexpr float above = 15;
    if (!m_Number && text.empty()) return;
    if (!m_Number) {
        m_Number = CStrokeLabel::create("", {.font = kGameFont, .size = 14, .edgeWidth = 1}, {}, {});
        m_Number->position({0, above});
        m_Board->attach(m_Number);
    }
    m_Number->setString(text);
}

// Away from the own player; his own go straight up.
void CBloodProcess::BloodPlayEffect(const Ref<CObject_Athletic>& node, Vec from) const
{
    constexpr float speed = 100;
    const CObject* hero = GetHero();
    if (!hero) return;
    const bool toLeft = hero->GetPosition().x >= m_Owner.GetPosition().x;
    Launch(node, m_Owner.GetOpenGLPosition() + from, m_Owner.IsMySelf() ? Rise(speed) : Throw(toLeft));
}

void CBloodProcess::BloodChanged(int by)
{
    if (by == 0) return;
    const auto kind = by > 0 ? CBloodNumberEx::Gain : CBloodNumberEx::Drop;
    BloodPlayEffect(CBloodNumberEx::create(kind, (by > 0 ? "+" : "") + tostring(by)), {-20, 50});
}

void CBloodProcess::BloodDodge() { BloodPlayEffect(CObject_Athletic::create(GetUIPic(kDodge)), {}); }
void CBloodProcess::BloodCrit() // above its number, which it would hide
{
    BloodPlayEffect(CObject_Athletic::create(GetUIPic(kCritical)), {-20, 80});
}

void CBloodProcess::EXPChanged(int by)
{
    if (by < 1) return;
    Launch(CBloodNumberEx::create(CBloodNumberEx::Gain, "+" + tostring(by)), m_Owner.GetOpenGLPosition(), Throw(true));
}

// Whoever fells a crowd reads the last of it as a sum: one by one it would still rise when he has long gone home.
void CBloodProcess::BloodAdd(GAIN gain, int64_t value, bool queued)
{
    constexpr size_t kMostWaiting = 10;
    if (!queued) return gain == Exp ? ShowExp(value) : ShowMoney(gain, value);
    auto latest = m_Gains | std::views::reverse;
    const auto same = std::ranges::find(latest, gain, &std::pair<GAIN, int64_t>::first);
    if (m_Gains.size() >= kMostWaiting && same != latest.end())
        same->second += value;
    else
        m_Gains.emplace_back(gain, value);
}

void CBloodProcess::ShowExp(int64_t value) const
{
    constexpr float speed = 70;
    const Vec place = m_Owner.GetOpenGLPosition();
    if (value > 0)
        Launch(CBloodNumberEx::create(CBloodNumberEx::Gain, "EXP+" + tostring(value)), place + Vec{-60, 70},
               Rise(speed));
    if (value < 0)
        Launch(CBloodNumberEx::create(CBloodNumberEx::Drop, "EXP" + tostring(value)), place + Vec{-60, 0},
               Throw(false));
}

void CBloodProcess::ShowMoney(GAIN gain, int64_t value) const
{
    constexpr float speed = 70;
    if (value <= 0) return;
    const Vec place = m_Owner.GetOpenGLPosition() + Vec{-30, 70};
    Launch(CObject_Athletic::create(GetUIPic(kMoney + gain - Coin)), place, Rise(speed));
    Launch(CBloodNumberEx::create(CBloodNumberEx::Money, "+" + tostring(value)),
           place + Vec{gain == BindGold ? 40.0f : 20.0f, -12}, Rise(speed));
}

void CBloodProcess::Tick()
{
    constexpr int interval = 501;
    if (m_Gains.empty() || GetMSTime() - m_nLastGain < interval) return;
    m_nLastGain = GetMSTime();
    const auto [gain, value] = m_Gains.front();
    m_Gains.pop_front();
    BloodAdd(gain, value, false);
}
