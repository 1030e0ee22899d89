// The account's characters on a small turntable. Whoever stands in front is greeted; he can enter the world, or be
// deleted.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UIState/Login/RoleShow.h"
#include "Engine/UI/UIState/Settings/SoundSwitch.h"

struct SelectRoleInfo;

class CCharSelectState : public CUIState {
public:
    CCharSelectState() : CUIState("Dialog_SelectDilog") {}
    void registerAllCallFunc() override;
    void OnClose() override; // back to the login
    void Delete(int user, int role);

private:
    void OnShow();
    void Draw();
    void DrawRole(int place, const SelectRoleInfo* role) const;
    void DrawAnswers() const;
    void DrawDeletion();
    void OnDeleted();

    // The turntable.
    void PlaceAll(int front);
    void Turn(int by);
    bool IsTurning() const;
    const SelectRoleInfo* Front() const; // null: a free place

    void OnEnterGame();
    void OnDeleteRole();
    void OnCreateRole();
    void OnFreePlace();

    CSoundSwitch m_Sound{*this};
    CRoleShow m_Show{*this, &CCharSelectState::OnEnterGame};
    CAnswer m_Deleted{*this, {CMD_DeleteActorResult}, &CCharSelectState::DrawDeletion};
    bool m_bDeletes = false;
    int m_nFront = 0, m_nInFront = 0; // the place, and who stands there
    int64_t m_nTurnTime = 0, m_nNextEnter = 0;
};
