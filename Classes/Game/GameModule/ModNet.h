// The JSON channel, and the server's ticks.
#pragma once

class CModNet {};
CModNet* ModNet();
