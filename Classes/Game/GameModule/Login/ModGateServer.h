// The gate in front of the game servers.
#pragma once

class CModGateServer {};
CModGateServer* ModGateServer();
