// What is counted by the day begins anew, and what open windows show of it is asked for again.
#pragma once

void NewDayTick(); // while he plays, and as soon as he is told the time: the scene may load over midnight
