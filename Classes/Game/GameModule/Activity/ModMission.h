// Stage challenges.
#pragma once

class CModMission {
public:
    int Request_GetSections(int value);
    int Request_EnterSections(int stage);
    int Request_PickUpAward();
    int Request_StartPractice(int value1, int value2);
    int Request_CancelPractice();
};
CModMission* ModMission();
