// What the player does when he taps a notice that has waited for him.
#pragma once

bool AnswerNotice(int id); // false: it stays, for the last question of its kind has no answer yet
