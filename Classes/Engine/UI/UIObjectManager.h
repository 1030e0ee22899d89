// Owns every window: makes it at its first use, shows and hides it, ticks it and brings it the news.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Engine/Base/UIValue.h"
#include "Engine/UI/UIStates.h"

class CUIState;

// A named event that waits for the end of the step.
struct UIEVENT {
    WND target = WND_All;
    UIEvent name{};
    SParam values[kEventValues];
};

class CUIObjectManager : public tNode {
    KERNEL_CLASS(CUIObjectManager)

    CUIObjectManager();
    ~CUIObjectManager() override;
    void Initial(void*) override;
    void Tick() override;
    void Release() override { ReleaseAllUIState(); }

    CUIState* GetState(WND id);        // made when it is needed; null, and a log line, when there is no such window
    CUIState* GetDialog(WND id) const; // null when it has not been needed yet
    void ShowState(WND id);
    void HideState(WND id);
    void ShowOrHideState(WND id);
    void CreateStateForm(WND id); // loads the layout beforehand
    bool IsExistState(WND id) const { return GetDialog(id); }
    bool IsExistForm(WND id) const;
    bool IsFormShow(WND id) const;
    void ReleaseState(WND id);
    void ReleaseAllUIState();
    void OnCloseAll();
    void ForgetAll(); // the player leaves the world: the next one gets other windows, which remember nothing of him
    void HideAllStateExceptWithParam(std::vector<WND>& keep); // each window uses up one entry
    static void GetAlwaysShowState(std::vector<WND>& states);
    void removeAllHideState();   // the layouts of hidden windows, but for those that are needed again and again
    void removeAllHideStateEx(); // those, too
    void ReLoadUI();

    void Listen(UIEvent name, CUIState& window);

    void Deliver(WND target, UIEvent name, const SParam (&values)[kEventValues]); // what Announce tells
    // The same at the end of the step; what equals the last one waiting is dropped.
    template <class... V> void SetNextLogicEvent(WND target, UIEvent name, const V&... values)
    {
        Queue({target, name, {values...}});
    }

private:
    CUIState* CreateState(WND id);
    CUIState* Add(WND id, CUIState* state);
    void Queue(UIEVENT event);
    template <class Keeps> void RemoveHidden(Keeps keeps);

    std::map<WND, CUIState*> m_mapState;
    std::vector<std::unique_ptr<CUIState>> m_Left; // one of them may be at work, and lead him away
    std::map<UIEvent, std::map<WND, CUIState*>> m_Listeners;
    std::deque<UIEVENT> m_Events;
};

CUIObjectManager* UIManager(); // null before the kernel has made it
