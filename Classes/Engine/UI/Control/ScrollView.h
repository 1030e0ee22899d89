// A window onto larger content, which the player drags. Lists and tables build on it.
#pragma once
#include "Engine/UI/Control/MyScrollView.h"
#include "Engine/UI/Control/ScrollBar.h"
#include "Engine/UI/UIObject.h"

class CScrollView : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void CreateEnd(const CCtrlDef& def, CForm* form) override;
    void AddChild(stage::Ref<stage::Node> node) override;

    virtual stage::Size GetContentSize() const;  // of all that is shown in it
    virtual void OnViewScrolled() {}             // or its content has changed
    virtual bool IsEmpty() const;                // then it shows its child "Nothing"
    virtual float GetSlack() const { return 0; } // points a finger moves before the content does

    // Fingers come to it directly, or through the events of a control in its content.
    bool OnTouchDown(const stage::Touch& touch) override;
    void OnTouchMove(const stage::Touch& touch) override { m_pView->TouchMoved(touch); }
    void OnTouchUp(const stage::Touch& touch) override { m_pView->TouchEnded(touch); }
    void OnTouchCancel(const stage::Touch& touch) override { m_pView->TouchEnded(touch); }
    bool IsSwallow() override { return m_pView->CanDrag() && CUIObject::IsSwallow(); }
    bool isTouchInside(const stage::Touch& touch) override;
    bool isTouchInsideEx(const stage::Touch& touch) override;
    void SetEvent(const UIEventEx& event) override;

    void OnSetCX(float width) override { Resize({width, size().h}); }
    void OnSetCY(float height) override { Resize({size().w, height}); }
    void OnSetOffSetX(float x) override { m_pView->SetContentOffset({x, m_pView->GetContentOffset().y}); }
    float OnGetOffSetX() override { return m_pView->GetContentOffset().x; }
    void OnSetOffSetY(float y) override { m_pView->SetContentOffset({m_pView->GetContentOffset().x, y}); }
    float OnGetOffSetY() override { return m_pView->GetContentOffset().y; }
    void OnRemoveAllItem(std::monostate) override;
    void OnScrollToBottom(std::monostate) override // what fits stays at the top, so that more of it comes into view
    {
        OnSetOffSetY(std::max(GetContentSize().h, m_pView->size().h));
    }
    void OnScrollToTop(std::monostate) override { m_pView->ResetPosition(); }
    void OnCloseAction() override;
    void drawTree(stage::Painter& painter) override;

protected:
    virtual void CreateBackground(const CAttribute& attribute);
    virtual void Resize(stage::Size size);
    void RemoveContent(); // all but the bars

    stage::Ref<CMyScrollView> m_pView;
    stage::Ref<CScrollBar> m_pBarH, m_pBarV;

private:
    void Approach(const stage::Touch& touch);
    void Scroll(const stage::Touch& touch);
    stage::Ref<stage::Node> Stencil(const CAttribute& attribute) const;

    void PlaceBar();
    void UpdateBars();

    bool m_bBarAtEdge = false; // without a height of its own it lies along the right edge
    int m_nDragFilter = 0;
    std::map<int, stage::Vec> m_Starts; // where fingers on its controls began to move
};
