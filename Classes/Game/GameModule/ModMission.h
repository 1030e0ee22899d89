// Stage challenges.
#pragma once

// Declares the request to enter a stage; ModMission() gives access to it.
class CModMission {
public:
    int Request_EnterSections(int stage);
};
CModMission* ModMission();
