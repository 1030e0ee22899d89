// Covers the screen while a scene is entered.
#pragma once

class CLoadingState {
public:
    void OnHide(); // the scene is there
};
CLoadingState* LoadingState();
