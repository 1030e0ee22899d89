// Keeps what is sent to the server as long as it lives, each packet once, so that it can be sent again. One in another
// keeps its own, or nothing.
#pragma once

class CKeepSent {
public:
    CKeepSent(); // nothing: what is noted with a request would be missing the second time
    explicit CKeepSent(std::vector<std::string>& packets);
    ~CKeepSent();
    CKeepSent(const CKeepSent&) = delete;
    CKeepSent& operator=(const CKeepSent&) = delete;

private:
    std::vector<std::string>* const m_Before;
};
