// The map in the corner of the main screen: where he is, what time it is, how fast the network answers, and the way to
// some windows.
#pragma once
#include "Engine/UI/UIState.h"
#include "MapPicture.h"

class CMiniMapState : public CUIState {
public:
    CMiniMapState();
    void registerAllCallFunc() override;
    void UpdateMiniMap();     // a scene has been entered
    static void ShowNetPic(); // on the award strip's button, here and below
    static void OnClickShowNet(const Tap& tap);

private:
    void OnShow();
    void DrawName();
    void DrawArea();
    void DrawTime();
    void DrawOthers();
    void DrawHungUp();
    void OnPosChange();
    void OnChangeArea(std::string_view area);
    void OnPlayerEnterGame(int scene);
    void SendToServer();

    void OnWorldSwitch();
    void OnClickRedPacket();
    void OnAllHide();
    void OnClickPing();

    CMapPicture m_Picture;
};
