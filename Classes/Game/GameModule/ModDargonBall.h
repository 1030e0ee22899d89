// The dragon balls.
#pragma once

class CModDargonBall {};
CModDargonBall* ModDargonBall();
