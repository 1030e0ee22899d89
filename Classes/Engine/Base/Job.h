// What a character is. In data 0 stands for everybody.
#pragma once

enum JOB : int {
    JOB_Warrior = 1,
    JOB_Mage = 2,
    JOB_Taoist = 3,
};
