// A window's layout as controls: the root that hangs in the scene and hands events to the window.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIStates.h"

class CDialog;
class CState;

class CForm : public CUIObject {
public:
    static stage::Ref<CForm> Build(CState& window, FORM id); // null: the log says why
    static stage::Ref<CForm> Build(CState& window, const CCtrlDef& def);
    static std::vector<CForm*> Shown();                          // the one on top first
    static CUIObject* GetCtrlByTouch(const stage::Touch& touch); // where something may be dropped
    std::vector<CUIObject*> Touched(const stage::Touch& touch);  // from the top down; the form itself comes last
    CUIObject* Taker(const stage::Touch& touch);                 // the first that keeps it; null for the form itself

    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void AddDialog(CDialog& dialog) { m_Dialogs.push_back(&dialog); }
    void Open();    // as far as the layout says so
    void Silence(); // tells its window nothing any more
    void Release(); // its window drops it
    void SetVisible(bool visible) { OnSetAllVisibled(visible); }
    bool Visible() const; // as the window wishes it, also in mid-slide
    bool Moving() const;  // a dialog is on its way
    CState* Owner() const { return m_pOwner; }
    bool IsOfMainScreen() const; // or the ground below it
    bool Darkens();              // what lies behind it, which can't be touched now
    void Explain(int form);      // it was touched there, and is never hidden by it

    void OnSetVisibled(bool visible) override;
    void SetEvent(const UIEventEx& event) override;
    bool OnTouchDown(const stage::Touch& touch) override;
    bool isVisible() override { return visible(); }
    bool isTouchInside(const stage::Touch&) override { return true; }

private:
    CState* m_pOwner = nullptr;
    stage::Ref<stage::Picture> m_pBackground;
    std::vector<CDialog*> m_Dialogs; // in the order they were built
    int m_nLayer = 0;
};
