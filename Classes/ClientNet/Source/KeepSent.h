// Keeps what is sent to the server as long as it lives, each packet once, so that it can be sent again. One in another
// keeps its own.
#pragma once

class CKeepSent {
public:
    explicit CKeepSent(std::vector<std::string>& packets);
    ~CKeepSent();
    CKeepSent(const CKeepSent&) = delete;
    CKeepSent& operator=(const CKeepSent&) = delete;

private:
    std::vector<std::string>* const m_Before;
};
