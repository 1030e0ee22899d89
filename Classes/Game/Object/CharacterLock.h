// The lock on the character: a password, and three questions for those who forget it.
#pragma once
#include "Game/Object/RoleData.h"

struct CharacterLock {
    enum STEP { Locked, Remove, SetPassword, SetQuestions, RepeatAnswers, AskQuestion, NewPassword };

    std::array<int, 3> questions{0, 1, 2}; // that he has chosen, out of ten
};
