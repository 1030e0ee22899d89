// What the world asks of the main screen, whose windows fill it, and what they show of the own player's fighting.
#pragma once
#include "Game/Object/Skill/SkillBar.h"

// Which windows the main screen has; see MainState.cpp.
enum HUD { HUD_Fight, HUD_Functions, HUD_Simple, HUD_Count };

struct HudData {
    HUD mode = HUD_Fight;      // each change of these two is announced as UIEvent::HudMode
    bool aside = false;        // the stick is held: what the player doesn't need for walking makes room
    bool awardsFolded = false; // the strip of functions and awards; its window unfolds it
    SkillBar::Cell toPlace;    // chosen in the bag or the skill window for a button of the wheel; see ChooseForWheel
    bool inSafeArea = true;
    bool fightsByHimself = false;
    bool freeFight = false; // whoever is near, not only for a quest
    int armedSkill = -1;    // chosen in the skill bar, for the next target
    int waitingSkill = 0;   // of the skill bar, for a point of the map
    bool ultimate = false;  // the skill bar asks for the job's strongest skill
    bool stickHeld = false, stickNearCentre = false;
    int stickDirection = -1;    // of the eight, clockwise from up, into which he walks; -1: none
    int64_t gathersSince = 0;   // as GetMSTime counts
    int gatherTime = 0;         // milliseconds; 0: he gathers nothing
    int killStreak = 0;         // monsters, one soon after the other
    bool showsKills = true;     // false: he has brought them along from another scene
    bool reportsDamage = false; // in the chat, as the player has asked there
};

// Each is announced as UIEvent::AttackState.
void SetAttackState(int state); // 1: he fights by himself; his attack goes with it
void SetNotQuestAttack(bool free);
void OnChangeAttackState(); // the button for it

void StopGathering();
void ChooseForWheel(const SkillBar::Cell& what = {}); // announced as UIEvent::ChooseForWheel; nothing: no longer
