// Players whom a newcomer may ask to be friends.
#pragma once
#include "Engine/UI/UIState.h"

class CAddFriendState : public CUIState {
public:
    CAddFriendState() : CUIState("Dialog_AddFriend") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // it comes by itself

private:
    void Draw();
    void OnAdd(const Tap& tap);
    void OnAddAll();
};
