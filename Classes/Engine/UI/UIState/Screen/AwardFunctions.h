// What the award strip offers: when, whether it calls for attention, and what a tap opens.
#pragma once

bool IsShowMainUIButton(int function);
bool IsShowButtonEffect(int function);
void OpenMainFunction(int function);
