// The own stall, and those of others.
#pragma once

class CStallState {
public:
    void ShowBagOrLog(bool log); // which of the two stands beside it
};
CStallState* StallState();
