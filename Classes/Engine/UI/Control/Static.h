// A picture stretched over the control, with a text on it.
#pragma once
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/UIObject.h"

class CStatic : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool Hides(const CUIObject& button) const override { return IsLarger(button); }

    void OnSetCaption(std::string_view text) override;
    std::string OnGetCaption() override { return m_pLabel ? m_pLabel->getString() : ""; }
    void OnSetPic(std::string_view path) override;
    std::string OnGetPic() override { return m_strPic; }
    void OnSetPicPos(stage::Vec point) override;
    void OnSetPicSize(stage::Size size) override;
    void OnSetEnabled(bool enabled) override;
    void OnSetAngle(float angle) override;
    float OnGetAngle() override { return m_pPic ? m_pPic->rotation() : 0; }
    void OnSetFontColor(int colour) override;
    void OnSetColor(int colour) override;
    void OnSetGray(bool gray) override;
    void OnChangeSprite(stage::Picture* sprite) override;
    void OnBatchNodeChangeSprite(stage::Picture* sprite) override { OnChangeSprite(sprite); }

private:
    void Tint(stage::Tint tint);
    std::string m_strPic;
    stage::Ref<stage::Picture> m_pPic;
    stage::Ref<CStrokeLabel> m_pLabel;
};
