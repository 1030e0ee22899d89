// The lucky wheel. Response_… asks the server, as Request_… does elsewhere.
#pragma once

class CModLuckWheel {
public:
    int Response_GetLuckWheelInfo();
    int Response_StartLuckyWheel();
};
CModLuckWheel* ModLuckyWheel();
