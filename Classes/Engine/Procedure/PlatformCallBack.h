// What the client does with the host's results, and what it adds to its commands.
#pragma once

class CPlatformHelper;

void registerPlatformCallBack(CPlatformHelper&);
void registerPlatformParamFunc(CPlatformHelper&);
