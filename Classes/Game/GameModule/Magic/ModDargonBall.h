// The dragon balls.
#pragma once

class CModDargonBall {
public:
    int Response_GetDargonBallInfo();
    int Response_ComboDargonBall(); // joins them
};
CModDargonBall* ModDargonBall();
