// Vectors, angles, the 8 and 16 directions that sprites look in, and distances.
#pragma once

struct fVector2 {
    float x = 0, y = 0;
    float length() const;
    float normalise(float length); // gives the length before; what has none stays as it is
};

struct fVector3 {
    float x = 0, y = 0, z = 0;
    float length() const;
    float normalise(float length);
};

fVector2 ZRU_Normalise(fVector2);
float ZRU_GetDist(fVector2 a, fVector2 b);
float ZRU_GetDist(fVector3 a, fVector3 b);
float ZRU_GetDistSq(fVector2 a, fVector2 b);
float ZRU_GetDistSq(fVector3 a, fVector3 b);
fVector3 ZRU_GetCenter(fVector3 a, fVector3 b);
fVector2 ZRU_GetReflect(fVector2 a, fVector2 b, fVector2 point); // mirrored at the line through a and b
float ZRU_GetYAngle(fVector2 from, fVector2 to);                 // 0 is towards smaller y
float ZRU_GetYAngleEx(fVector2 from, fVector2 to);               // 0 is towards greater y

constexpr float kNoDirection = 100'000'000;
int GetFaceDirQuadrant(float angle);   // 0 to 7, -1 for none
int GetEffectDirQuadrant(float angle); // 0 to 15, -1 for none
float GetRotationByDir(int direction); // degrees

float GetPointDistance(int x1, int y1, int x2, int y2);
float GetGamePointDistance(float x1, float y1, float x2, float y2); // on tiles that are wider than high
