// Empties what belongs to the logged-in game.
#pragma once

class CAllMgr {
public:
    void ReleaseObjMgr();        // the player leaves the game or changes the character
    void ReleaseReloginObjMgr(); // back after a lost connection: the scene stays
    void ReleaseMgr();           // the end of the program, after the running frame
};
CAllMgr* AllMgr();
