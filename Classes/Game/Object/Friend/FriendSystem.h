// Who is what to the player: lists of friends, enemies, masters.
#pragma once

enum RELATION : int { // a list each, and a bit of the flags
    RELATION_Friend,
    RELATION_Enemy,
    RELATION_Master,
    RELATION_Pupil,
    RELATION_Graduate,
    RELATION_FightTeam,
    RELATION_Mate,
    RELATION_Count,
};

struct FriendRelation {
    int id = 0, flags = 0;
    std::string name;
    int job = 0, level = 1, sex = 1;
    std::string mood;
    bool online = false;
    int intimacy = 0;

    bool Is(RELATION relation) const { return flags >> relation & 1; }
};

class CFriendSystem {
public:
    void Release();
    void AddRelation(const FriendRelation& player); // to the lists of his flags; he leaves none
    void ReplaceInfo(int id, int flags);            // he leaves those that they don't name; he enters none
    void Rename(const std::string& from, const std::string& to);

    const std::vector<FriendRelation>& GetRelationVec(RELATION relation) const { return m_Relations[relation]; }
    const FriendRelation* GetRelation(int id, RELATION relation) const; // null: he isn't in that list
    const FriendRelation* GetRelation(const std::string& name, RELATION relation) const;
    std::string GetMood(int id) const;                                                  // whatever he is
    template <class Key> bool GetSocialFlag(const Key& player, RELATION relation) const // he still is
    {
        const FriendRelation* known = GetRelation(player, relation);
        return known && known->Is(relation);
    }

private:
    std::array<std::vector<FriendRelation>, RELATION_Count> m_Relations;
};
CFriendSystem* GetFriendSystem();
