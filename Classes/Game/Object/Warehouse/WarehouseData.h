// What the server says of the warehouse. Its money is among the own player's values.
#pragma once

struct WarehouseData {
    enum LOCK { NoPassword, Opened, Locked };

    int lock = NoPassword;
    int page = 0; // of 0 to 3, the last one that was opened
};

// What he has asked for there; a lost line forgets it.
struct WarehousePages {
    static constexpr bool kGoesWithLine = true;
    std::deque<int> asked; // whose answers are still to come, in this order
    int unwanted = 0;      // answers to come before them: he has left meanwhile
    bool looksOn = false;  // the line was cut while he looked: if he has left since, no answer opens it

    void Leave()
    {
        unwanted += int(asked.size());
        asked.clear();
    }
};
