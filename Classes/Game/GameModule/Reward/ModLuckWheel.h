// The lucky wheel.
#pragma once

class CModLuckWheel {
public:
    int Response_GetLuckWheelInfo();
    int Response_StartLuckyWheel();
};
CModLuckWheel* ModLuckyWheel();
