// One picture. Windows swap, tint, fade and move it, or hand it a sprite of their own.
#pragma once
#include "Engine/UI/UIObject.h"

class CPicture : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool Hides(const CUIObject& button) const override { return IsLarger(button); }

    void OnSetCX(float width) override;
    void OnSetCY(float height) override;
    void OnSetPic(std::string_view path) override;
    void OnSetEnabled(bool enabled) override;
    void OnSetColor(int colour) override;
    void OnSetGray(bool gray) override;
    void OnSetAlpha(int alpha) override;
    void OnChangeSprite(stage::Picture* sprite) override;
    void OnMoveTo(stage::Vec point) override;
    void OnAction(stage::Motion* action) override;
    stage::Node* OnGetSprite() override { return m_pShown.get(); }

private:
    void Place();
    void TakeOff();
    void Tint(stage::Tint tint);

    stage::Ref<stage::Node> m_pShown;     // the sprite, or a picture that is stretched between its corners
    stage::Ref<stage::Picture> m_pSprite; // the same, when it is one
    std::string m_strPic;                 // that the sprite was made from
    float m_fMoveTime = 0;
    int m_nAlpha = 255, m_nPosType = -1;
};
