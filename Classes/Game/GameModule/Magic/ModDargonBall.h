// The dragon balls. Response_… asks the server, as Request_… does elsewhere.
#pragma once

class CModDargonBall {
public:
    int Response_GetDargonBallInfo();
    int Response_ComboDargonBall(); // joins them
};
CModDargonBall* ModDargonBall();
