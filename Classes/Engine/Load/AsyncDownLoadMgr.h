// Fetches files from the server beside the game.
#pragma once

class CAsyncDownLoadMgr {
public:
    static CAsyncDownLoadMgr* GetMe();
    void DownLoadFile(const std::string& name);
};
