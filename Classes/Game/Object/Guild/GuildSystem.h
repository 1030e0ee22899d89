// The own guild: members, applicants, buildings, events.
#pragma once

class CGuildSystem {
public:
    void Release();
};
CGuildSystem* GetGuildSystem();
