// The panel that groups a window's controls and slides or pops in and out.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/Motion.h"

class CState;

class CDialog : public CUIObject {
public:
    void SaveDefine(const CCtrlDef& def) override { m_pDef = &def; }
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    const CCtrlDef* Definition() const { return m_pDef; }

    void Begin(const CState* window); // the layout is complete; which window it tells of its coming and going
    void FollowFirstWish();
    void Silence() { m_pTells = nullptr; }
    void Drop(); // the layout goes
    bool Moving() const { return m_pRun && m_pRun->target(); }

    void OnSetAllVisibled(bool visible) override { OnSetVisibled(visible); }
    void OnSetVisibled(bool visible) override;
    bool OnGetVisibled() override { return m_bWish; }
    void OnSetCX(float width) override { Resize({width, size().h}); }
    void OnSetCY(float height) override { Resize({size().w, height}); }
    float OnGetDlgDelayTime() override { return m_fDelay; }
    bool OnGetDlgShowEnd() override { return m_bShowEnd; }
    void OnMoveTo(stage::Vec point) override;
    void GetTouched(const stage::Touch& touch, std::vector<CUIObject*>& touched) override;
    void moved() override;

private:
    enum Effect { ScaleBoth = 1, ScaleOpen = 3 };

    void Follow();
    void Tell(UIEventID event);
    void ShowAll(bool visible);
    void SpreadOut();
    void Go(bool visible); // slides or pops there
    void Pop(bool visible, std::vector<stage::Ref<stage::Motion>> steps);
    void StopGoing();
    void Arrived(bool visible);
    void Resize(stage::Size size);
    stage::Vec GetPointByPosType(bool visible) const;

    const CCtrlDef* m_pDef = nullptr; // only while the layout is built
    const CState* m_pTells = nullptr;
    stage::Ref<stage::Node> m_pBackground;
    stage::Ref<stage::Run> m_pRun;
    int m_nPosType = -1, m_nEffect = 0;
    float m_fDelay = 0;
    stage::Vec m_Place, m_Anchor;                                // as the layout says
    std::optional<stage::Vec> m_Home;                            // of one that pops: where it is shown
    bool m_bWish = false, m_bDone = false, m_bFollowing = false; // what is wanted, what is under way
    bool m_bFirstWish = false, m_bDropped = false, m_bShowEnd = false, m_bHasPicture = false;
};
