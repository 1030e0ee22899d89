/*
 * Computes lengths, distances and angles, and turns angles into sprite directions. StepAngle gives
 * radians from two points; the quadrant functions bring them into one turn and divide it into
 * sectors, whose numbers GetRotationByDir turns into degrees.
 */
#include "Geometry.h"

namespace {

constexpr double kFullTurn = 6.283185307;
constexpr double kTooShort = 1e-08;

// Serves both vectors, z where there is one. {3, 4} resized to 10 has the factor 2, becomes {6, 8}
// and returns 5.
template <class V> float Resize(V& v, float length)
{
    const float before = v.length();
    if (before <= kTooShort) return before;
    const float factor = length / before;
    v.x *= factor;
    v.y *= factor;
    if constexpr (requires { v.z; }) v.z *= factor;
    return before;
}

// The angle of a step by its part against the start direction.
float StepAngle(fVector2 from, fVector2 to, double along)
{
    const float distance = ZRU_GetDist(from, to);
    if (distance == 0) return 0;
    // Rounding can push the quotient just past 1, for which acos gives no number.
    const double cosine = std::clamp(along / distance, -1.0, 1.0);
    // A level step to the left gives -1.57 and not 4.71; WithinOneTurn evens that out.
    if (std::abs(cosine) < 1e-09) return to.x > from.x ? 1.5707964F : -1.5707964F;
    const double angle = std::acos(cosine);
    // acos covers half a turn, so the side of x chooses the half.
    return float(to.x >= from.x ? angle : kFullTurn - angle);
}

double WithinOneTurn(float angle)
{
    const double rest = angle - std::trunc(angle / kFullTurn) * kFullTurn;
    return rest < 0 ? rest + kFullTurn : rest;
}

} // namespace

float fVector2::length() const { return float(std::sqrt(double(x) * x + double(y) * y)); }
float fVector3::length() const { return float(std::sqrt(double(x) * x + double(y) * y + double(z) * z)); }
float fVector2::normalise(float length) { return Resize(*this, length); }
float fVector3::normalise(float length) { return Resize(*this, length); }

fVector2 ZRU_Normalise(fVector2 v)
{
    v.normalise(1);
    return v;
}

float ZRU_GetDistSq(fVector2 a, fVector2 b) { return (a.x - b.x) * (a.x - b.x) + (a.y - b.y) * (a.y - b.y); }
float ZRU_GetDistSq(fVector3 a, fVector3 b)
{
    return ZRU_GetDistSq(fVector2{a.x, a.y}, fVector2{b.x, b.y}) + (a.z - b.z) * (a.z - b.z);
}
float ZRU_GetDist(fVector2 a, fVector2 b) { return std::sqrt(ZRU_GetDistSq(a, b)); }
float ZRU_GetDist(fVector3 a, fVector3 b) { return std::sqrt(ZRU_GetDistSq(a, b)); }

fVector3 ZRU_GetCenter(fVector3 a, fVector3 b) { return {(a.x + b.x) * 0.5F, (a.y + b.y) * 0.5F, (a.z + b.z) * 0.5F}; }

// Doubles the part of v along the line and subtracts v. With a {0, 0}, b {1, 0} and point {3, 2},
// twice is 6 and the result {3, -2}. If a and b coincide, the point is mirrored at a.
fVector2 ZRU_GetReflect(fVector2 a, fVector2 b, fVector2 point)
{
    const fVector2 n = ZRU_Normalise({b.x - a.x, b.y - a.y});
    const fVector2 v{point.x - a.x, point.y - a.y};
    const float twice = 2 * (v.x * n.x + v.y * n.y);
    return {a.x + twice * n.x - v.x, a.y + twice * n.y - v.y};
}

float ZRU_GetYAngle(fVector2 from, fVector2 to) { return StepAngle(from, to, double(from.y) - to.y); }
float ZRU_GetYAngleEx(fVector2 from, fVector2 to) { return StepAngle(from, to, double(to.y) - from.y); }

int GetFaceDirQuadrant(float angle)
{
    if (angle == kNoDirection) return -1;
    if (!std::isfinite(angle)) return 0;
    // Rounds to the nearest eighth. An angle of 6.2 gives 8.39, cut to 8, and the remainder makes
    // it 0 again.
    return int(WithinOneTurn(angle) / kFullTurn * 8 + 0.5) % 8;
}

int GetEffectDirQuadrant(float angle)
{
    if (angle == kNoDirection) return -1;
    if (!std::isfinite(angle)) return 0;
    const int sector = std::max(0, int(std::ceil(WithinOneTurn(angle) / kFullTurn * 16 - 0.5))) % 16;
    // Even sixteenths keep the numbers 0 to 7 of the eight directions; odd ones count down from
    // 15, so sector 1 is 15, sector 3 is 14 and sector 15 is 8.
    return sector % 2 == 0 ? sector / 2 : 15 - (sector - 1) / 2;
}

float GetRotationByDir(int direction)
{
    static constexpr float kDegrees[] = {90,   135,  180,   225,   270,   315,   0,     45,
                                         67.5, 22.5, 337.5, 292.5, 247.5, 202.5, 157.5, 112.5};
    return direction >= 0 && direction < 16 ? kDegrees[direction] : 0;
}

float GetPointDistance(int x1, int y1, int x2, int y2) { return float(std::hypot(double(x1) - x2, double(y1) - y2)); }

float GetGamePointDistance(float x1, float y1, float x2, float y2)
{
    // The division stretches y: 10 upwards count as about 14.14.
    return float(std::hypot(double(x1) - x2, (double(y1) - y2) / 0.7071067811865476));
}
