// What the server says of the warehouse. Its money is among the own player's values.
#pragma once

struct WarehouseData {
    static constexpr bool kOnlyGrows = true;
    enum LOCK { NoPassword, Opened, Locked };

    int lock = NoPassword;
    int page = 0;          // of 0 to 3, the last one that was opened
    std::deque<int> asked; // pages whose answers are still to come, in this order
    int unwanted = 0;      // answers to come before them: he has left meanwhile

    void Leave()
    {
        page = 0; // where the next visit begins
        unwanted += int(asked.size());
        asked.clear();
    }
};
