// The player makes a character, and his finger leaves a trail. Nobody leads here yet: he makes one in the window that
// CGamePro_CharSel shows.
#pragma once
#include "Engine/Procedure/GameProcedure.h"
#include "Stage/Trail.h"

class CGamePro_CharCreate : public CGameProcedure {
public:
    void Init() override;
    void Release() override;
    void ProcessInput() override;

    void CreateRole() const; // checks the name; the window sends the request
    void ChangeToSelectRole();

    std::string m_strName; // as typed

private:
    stage::Ref<stage::Trail> m_Trail; // of the latest touch; earlier ones fade by themselves
};
