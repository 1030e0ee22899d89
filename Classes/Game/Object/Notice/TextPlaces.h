// Where the server's free texts stand, as it numbers the places: a bit each.
#pragma once

enum TEXT_PLACE : int {
    TEXT_Chat = 1,
    TEXT_Top = 2,
    TEXT_Floats = 4,
    TEXT_Bar = 8,     // runs by on the main screen
    TEXT_System = 16, // waits behind the notice button
    TEXT_BarToo = 32,
    TEXT_BarAlso = 64,
    TEXT_Channel = 128, // in the chat, and stacked on the main screen
    TEXT_FloatsToo = 256
};
