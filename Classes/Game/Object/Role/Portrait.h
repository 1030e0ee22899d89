// The face of somebody, for windows that speak of him.
#pragma once

class CObject_PlayerNPC;

std::string_view PortraitOf(const CObject_PlayerNPC& who); // a picture; empty: he has none
std::string GetHeroPic(int job, int sex, int online);      // of a player who isn't here; faint while he is offline
std::string JobLetter(int job);                            // what stands beside it

// Of a companion, and what he can do; empty: there is none.
std::string_view HeroPortrait(int kind, int sex, bool chosen = true);
std::string_view HeroSkillIcon(int skill);
