// How the own player sets out, and his way while he is led by the stick.
#pragma once
#include "Engine/Base/Geometry.h"
#include "Game/Object/Map/TileGrid.h"

class CObject_PlayerNPC;

bool MayWalk(const CObject_PlayerNPC& who); // whoever keeps a stall is told that he can't

// Into which of the eight directions a finger points that is so far from the stick's middle; y grows upwards.
int DirectionOf(fVector2 finger);

// The next tile in a direction. Along a wall he slides: then it is the one beside it, clockwise first.
std::optional<tagPOINT> StepInto(const CTileGrid& tiles, tagPOINT from, int direction);
