// The lock on the character: a password, and three questions for those who forget it.
#pragma once
#include "Game/Object/RoleData.h"

struct CharacterLock {
    enum STEP { Locked, Remove, SetPassword, SetQuestions, RepeatAnswers, AskQuestion, NewPassword };
    enum PURPOSE { FindPassword = 1, ChangePassword }; // as the server numbers them

    // In bytes.
    static bool IsAnswer(const std::string& text) { return !text.empty() && text.size() <= kLongest; }
    static bool IsPassword(const std::string& text) { return IsAnswer(text) && text.size() >= 2; }
    static constexpr size_t kLongest = 15;

    std::array<int, 3> questions{0, 1, 2}; // that he has chosen, out of ten
    PURPOSE purpose = FindPassword;        // of the question that he is asked
};

// Open(WND_BanRoleState, CharacterLock::Locked) shows a step of it, whether or not its window is there already.
