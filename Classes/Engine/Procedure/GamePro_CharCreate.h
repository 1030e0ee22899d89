// The player makes a character. His finger leaves a trail.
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
