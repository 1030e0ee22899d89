// The JSON channel, whose records go on to the modules that handle them, and the server's ticks.
#pragma once

class CModNet {};
CModNet* ModNet();
