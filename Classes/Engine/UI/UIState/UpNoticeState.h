// Notices that run along the top, one after the other.
#pragma once

class CUpNoticeState {
public:
    void AddNoticeMsg(const std::string& text);
};
CUpNoticeState* UpNoticeState();
