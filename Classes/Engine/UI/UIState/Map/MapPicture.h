// The picture of a scene: who is there and where the own player is. A tap on it gives a tile.
#pragma once
#include "Engine/UI/UIPiece.h"
#include "Game/Object/Map/TileGrid.h"

// Tiles count from the upper left corner, the points of a picture from the lower left.
struct SMapScale {
    stage::Size picture, tiles; // empty: there is no picture
    stage::Vec PointOf(tagPOINT tile) const;
    tagPOINT TileAt(stage::Vec point) const; // kNoTile outside
};

float MapScaleOf(stage::Size picture); // so that it covers its view; one that is large enough stays as it is

class CMapPicture : public CUIPiece {
public:
    struct SLook {
        CtrlPath view, base = {}, map, marker; // the map may lie on a base in its view
        float scale = 0;                       // 0: so that it covers its view, and says who is there
    };
    CMapPicture(CUIPiece& owner, const SLook& look) : CUIPiece(owner, look.view), m_Look(look) {}
    void Show(int scene);
    void Follow(); // the own player
    tagPOINT TileAt(stage::Vec touch) const;

private:
    const SLook m_Look;
    int m_nScene = -1;
    tagPOINT m_Followed = kNoTile; // in view since he came there
    SMapScale m_Scale;
};
