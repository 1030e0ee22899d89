// Effects that the server plays in the scene.
#pragma once

class CModEffect {};
CModEffect* ModEffect();
