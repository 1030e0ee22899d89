// The push button. It tells clicks, double clicks, long touches and drags apart and refuses clicks that come too fast.
#pragma once
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/UIObject.h"
#include "Stage/NineSlice.h"

class CButton : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void EnableDoubleClick(bool enable) { m_bDoubleClick = enable; } // a single click then waits for a second one

    bool IsButton() const override { return true; }
    bool Hides(const CUIObject& button) const override;
    bool OnTouchDown(const stage::Touch& touch) override;
    void OnTouchMove(const stage::Touch& touch) override;
    void OnTouchUp(const stage::Touch& touch) override;
    void OnTouchCancel(const stage::Touch& touch) override;
    void drawTree(stage::Painter& painter) override;
    bool IsPressed() const override { return m_FirstClick || CUIObject::IsPressed(); }

    void OnSetPicPos(stage::Vec point) override;
    void OnSetPicSize(stage::Size size) override;
    void OnSetCaption(std::string_view text) override;
    std::string OnGetCaption() override { return m_pLabel ? m_pLabel->getString() : ""; }
    void OnSetPic(std::string_view path) override;
    std::string OnGetPic() override { return m_strPic; }
    void OnSetPicLight(std::string_view path) override;
    void OnSetPicTitle(std::string_view path) override;
    void OnSetEnabled(bool enabled) override;
    void OnSetAngle(float angle) override;
    float OnGetAngle() override { return m_pBack ? m_pBack->rotation() : 0; }
    void OnSetColor(int colour) override;
    void OnSetGray(bool gray) override;
    void OnSetAlpha(int grey) override { OnSetColor((grey & 0xFF) * 0x010101); }
    void OnSetSelected(bool selected) override;
    bool OnGetSelected() override { return m_bSelected; }

private:
    void ShowPicture();
    void PlacePicture();
    void Tint(stage::Tint tint);
    void Moved(UIEventID event, const stage::Touch& touch);
    void Click(const stage::Touch& touch);
    void Accept(UIEventID event, const stage::Touch& touch, std::string_view tooSoon);
    bool EndLongTouch(const stage::Touch& touch);
    void BeginLongTouch();
    void ForgetFirstClick();

    std::string m_strPic, m_strPicLight, m_strPicTitle, m_strShown;
    stage::Ref<stage::Node> m_pBack; // a NineSlice or a Picture
    stage::Ref<stage::Picture> m_pTitle;
    stage::Ref<CStrokeLabel> m_pLabel;
    std::optional<stage::Size> m_PicSize;
    std::optional<stage::Vec> m_PicPos;
    int m_nTitlePos = -1, m_nColor = -1, m_nInterval = 0, m_nSound = 0;
    bool m_bScale9 = false, m_bHasLight = false, m_bSelected = false, m_bGrey = false;
    bool m_bLongTouch = false, m_bDoubleClick = false;

    stage::Touch m_Pressed;              // the finger that is on it
    std::optional<stage::Vec> m_MovedTo; // the first move only begins a drag
    stage::Slot m_LongTouch, m_FirstClick;
    bool m_bLongActive = false;
    int64_t m_nLastClick = 0;
};
