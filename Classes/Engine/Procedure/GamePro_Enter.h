// Loads the scene that the player enters.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_Enter : public CGameProcedure {
public:
    static void RegisterEvents(); // with the event system of this start
    static void PlaySceneMusic(); // again, after other music; that of the login before he is in a scene

    void Init() override { m_nStatus = Request; }
    void Tick() override;
    void Release() override { m_nStatus = Request; }

    void EnterCity(int scene); // begins anew, also while it loads another one
    void EnterCopy(int copy);
    void LeaveCurrentCopy();
    void RequestEnterSceneByGate(int gate);

    int m_nSceneID = 0;   // that the player is in, or enters
    int m_nMusic = 0;     // of the scene
    bool m_bCopy = false; // it is an instance

private:
    void Scene_Load(int scene);
    void EnterScene();

    enum { Request, Loading, Loaded } m_nStatus = Request; // a scene that can't be loaded is never entered
};
