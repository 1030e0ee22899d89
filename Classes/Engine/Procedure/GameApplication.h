// The client as an application: it starts when the host has a surface, and keeps its pace in the background.
#pragma once

void NativeInit(int width, int height); // at each new surface, in pixels; all but the first only bring it back
