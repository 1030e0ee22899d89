// What stands in the world. The object manager makes and ends all of it.
#pragma once
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Kernel.h"
#include "Game/Object/Map/TileObjects.h"
#include "Render/RenderObj/RenderEntity.h"

struct SCommand_Object;

// Two values say that the server doesn't know an object: the first in calls, the second in a fresh object.
constexpr int64_t kNoServerID = -1, kFreshServerID = 4294967295;
constexpr bool IsServerID(int64_t id) { return id != kNoServerID && id != kFreshServerID; }

enum NPC_TYPE {
    NPC_None = -1,
    NPC_Player = 0,
    NPC_Monster = 1,
    NPC_Talking = 2,
    NPC_ItemBox = 3,
    NPC_Pet = 4, // and partners
    NPC_Special = 5,
    NPC_TelePort = 9,
    NPC_Gathering = 12, // herbs and ore
    NPC_Hero = 14,      // a player's companion
    NPC_Stall = 18,
};
constexpr bool IsPerson(NPC_TYPE type) { return type == NPC_Player || type == NPC_Hero; }

class CObject : public tNode {
    KERNEL_CLASS(CObject)
    enum ENABLED : uint32_t { Visible = 1 };

    // Where a new object begins, as the argument of Initial.
    struct SPlace {
        fVector3 position, rotation;
    };

    CObject() = default;
    ~CObject() override;
    void Initial(void* place) override;
    void Destroy(); // it is deleted

    int GetID() const { return m_nID; }
    int64_t GetServerID() const { return m_nServerID; }
    bool IsMySelf() const; // the own player

    virtual void Enable(uint32_t flags);
    virtual void Disalbe(uint32_t flags);
    bool IsEnable(uint32_t flags) const { return m_nEnabled & flags; }
    virtual bool CanbeSelect() const { return false; }

    // True unless it is refused.
    virtual bool PushCommand(const SCommand_Object&);
    virtual bool OnCommand(const SCommand_Object&) { return false; } // false: not one of its commands

    // In map points: y grows downwards.
    fVector3 GetPosition() const { return m_Position; }
    virtual void SetPosition(fVector3);
    void PlaceAgain() { SetPosition(m_Position); } // where it is: a new picture doesn't stand there yet
    void SetTilePosition(int x, int y);            // the upper left corner of the tile
    fVector2 GetTilePosition() const { return {m_Position.x / kTileWidth, m_Position.y / kTileHeight}; }
    tagPOINT GetTile() const { return m_Tile; } // kNoTile before it is placed, and outside of all maps
    stage::Vec GetOpenGLPosition() const;       // in the scene, where y grows upwards

    void SetRotation(fVector3);
    void SetFaceDir(float angle) { m_Rotation.y = angle; }
    float GetFaceDir() const { return m_Rotation.y; }
    void SetDirINT(int direction) { m_nDirection = direction; }
    int GetDirINT() const { return m_nDirection; }
    void SetAlpha(int alpha);
    int GetAlpha() const { return m_nAlpha; }

    tEntityNode* GetRenderInterface() const { return m_pRenderInterface.get(); }

protected:
    virtual TILE_LIST StandsAmong() const { return LIST_None; } // of its tile

    EntityRef m_pRenderInterface;
    fVector3 m_Position, m_Rotation;

private:
    friend class CObjectManager;
    void EnterTile(tagPOINT);

    int m_nID = -1;
    int64_t m_nServerID = kFreshServerID;
    uint32_t m_nEnabled = Visible;
    int m_nAlpha = 255, m_nDirection = 5;
    tagPOINT m_Tile = kNoTile;
    TILE_LIST m_Stands = LIST_None;
};

// What can be seen.
class CObject_Map : public CObject {
    KERNEL_CLASS(CObject_Map)
    enum RENDER_KIND { Static = 1, Dummy = 3 };

    ~CObject_Map() override;
    virtual void CreateRenderInterface();
    virtual void ReleaseRenderInterface();
    virtual void SetVisible(bool);
    void SetMapLayer(SENCELAYER);
    void SetModelName(std::string name) { m_ModelName = std::move(name); }
    virtual NPC_TYPE GetNpcType() const { return NPC_None; }

    // A picture of the ground is loaded first, and shown when it is there.
    void LoadAnsync(std::function<void()> loaded, CallBackFunction noMemory = nullptr, int64_t key = 0,
                    int64_t value = 0);
    void CreateRenderFromCache();

protected:
    RENDER_KIND m_RenderKind = Static;

private:
    std::string m_ModelName;
};

// What moves.
class CObject_Dynamic : public CObject_Map {
    KERNEL_CLASS(CObject_Dynamic)
};

float GetFrameTime(); // milliseconds, of the last frame

stage::Tint colorToccc3(int colour);     // 0xRRGGBB
stage::Tint colorToccc3_Ex(int colour);  // RRRGGGBBB, in decimal digits, as tables have it
stage::Tint colorToccc3_Low(int colour); // red in the lowest byte, as names have it
