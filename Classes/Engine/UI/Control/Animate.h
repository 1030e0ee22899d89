// Plays an animation of the table of effects, for ever or some times, or shows one of its frames.
#pragma once
#include "Engine/UI/UIObject.h"

// Tells the control it lies in how far its frames shift.
class CMySprite : public stage::Picture {
public:
    void showFrame(stage::Ref<stage::Frame> frame) override;
};

class CAnimate : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool Hides(const CUIObject&) const override { return false; }

    void OnSetAniPlay(bool play) override;
    bool IsAniPlay() override { return bool(m_pSprite); }
    void OnSetAniPic(std::string_view id) override;
    void OnSetSX(float x) override;
    void OnSetSY(float y) override;
    void OnAction(stage::Motion* action) override;
    stage::Node* OnGetSprite() override;
    void AniOffset(stage::Vec shift); // of the figure in its frame; what hangs on it goes along

private:
    CMySprite& NewSprite();
    void TakeOff();
    void ShowStaticFrame();
    void Finished();

    stage::Ref<CMySprite> m_pSprite;
    int m_nAniId = -1, m_nTimes = 0, m_nStaticFrame = -1;
    bool m_bPlaying = false;
    bool m_bLent = false;  // a window may have moved or faded the sprite
    stage::Vec m_Followed; // how far what hangs on it has gone
};
