// What stands over a head: names, titles, the guild, and a mark for quests.
#pragma once
#include "Stage/Picture.h"

class CObject_PlayerNPC;

// Drawn from the character's values. Life, settings and the own player's target decide at each moment what shows.
class CNPCName {
public:
    explicit CNPCName(const CObject_PlayerNPC& owner) : m_Owner(owner) {}
    ~CNPCName() { m_Board->detachSelf(); }
    void Changed() { m_bStale = true; } // one of the values has: it is drawn anew when it is next placed
    void SetPosition(stage::Vec);

private:
    void Draw();
    float DrawOther(); // these give the height above what they have drawn
    float DrawPlayer();
    void DrawFirstLine(const std::string& name, stage::Tint, float height);
    void DrawTitles(float height);
    void AddPicture(const stage::Ref<stage::Picture>&, float height);
    stage::Ref<stage::Node> AddLabel(std::string text, int size, stage::Tint, stage::Vec place);

    const CObject_PlayerNPC& m_Owner;
    stage::Ref<stage::Node> m_Board = stage::Ref<stage::Node>::make();
    struct SShown {
        bool target = false, castle = false, name = false, titles = false;
        bool operator==(const SShown&) const = default;
    } m_Shown;
    bool m_bStale = true;
};

class CNPCHeadTip {
public:
    CNPCHeadTip(int state, stage::Vec place); // 1 to 3
    ~CNPCHeadTip();
    void UpdateHeadState(int state);

private:
    stage::Ref<stage::Picture> m_Mark;
    int m_nState;
    const stage::Vec m_Place;
};

std::string FormatObjName(std::string_view name); // as windows show it: without a summoned creature's owner

int NameColour(int rgb); // 0xRRGGBB as SetNameColor takes it: red in the lowest byte

// One's own target keeps its name and its bar, whatever the settings say.
bool IsOwnTarget(const CObject_PlayerNPC&);
