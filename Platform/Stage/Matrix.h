// Where one space lies in another.
#pragma once
#include "Stage/Values.h"

namespace stage {

// In double, so that corners that meet get equal numbers and leave no seam.
struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

    Vec operator*(Vec v) const { return {float(a * v.x + c * v.y + x), float(b * v.x + d * v.y + y)}; }
    Matrix operator*(const Matrix& m) const
    {
        return {a * m.a + c * m.b, b * m.a + d * m.b,     a * m.c + c * m.d,
                b * m.c + d * m.d, a * m.x + c * m.y + x, b * m.x + d * m.y + y};
    }
    bool upright() const { return b == 0 && c == 0; }
    Matrix inverse() const // of what has no area: everything at the origin
    {
        const double area = a * d - b * c;
        if (area == 0) return {0, 0, 0, 0, 0, 0};
        return {d / area, -b / area, -c / area, a / area, (c * y - d * x) / area, (b * x - a * y) / area};
    }
    Box around(const Box& box) const // the upright rectangle round a turned one
    {
        const double w = a * box.w, h = d * box.h, wy = b * box.w, hx = c * box.h;
        const double left = a * box.x + c * box.y + x, bottom = b * box.x + d * box.y + y;
        return {float(left + std::min(w, 0.0) + std::min(hx, 0.0)),
                float(bottom + std::min(h, 0.0) + std::min(wy, 0.0)), float(std::abs(w) + std::abs(hx)),
                float(std::abs(h) + std::abs(wy))};
    }
};

} // namespace stage
