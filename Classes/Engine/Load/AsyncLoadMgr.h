// Reads and decodes pictures beside the game, in one queue for each kind.
#pragma once

enum class LOAD_QUEUE { UI, Map, Model };
LOAD_QUEUE QueueOf(std::string_view path);

class CAsyncLoadMgr {
public:
    static CAsyncLoadMgr* GetMe();
    void LoadFile(const std::string& path);
};
