// Before the player earns experience, he is offered a card that multiplies it.
#pragma once

int GetExpCard(double least); // the first item that gives so much; 0: none
int OfferedExpCard();         // 0: he needs none, or may have none
