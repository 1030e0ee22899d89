// Owns every window: makes it at its first use, shows and hides it, ticks it and brings it the news.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UIValue.h"

class CUIState;

// A named event that waits for the end of the step.
struct UIEVENT {
    int target = WND_All;
    UIEvent name{};
    SParam values[4];
};

class CUIObjectManager : public tNode {
    KERNEL_CLASS(CUIObjectManager)

    CUIObjectManager();
    ~CUIObjectManager() override;
    void Tick() override;
    void Release() override { ReleaseAllUIState(); }

    CUIState* GetState(int id);        // made when it is needed; null, and a log line, when there is no such window
    CUIState* GetDialog(int id) const; // null when it has not been needed yet
    void ShowState(int id);
    void HideState(int id);
    void ShowOrHideState(int id);
    void CreateStateForm(int id); // loads the layout beforehand
    bool IsExistState(int id) const { return GetDialog(id); }
    bool IsExistForm(int id) const;
    bool IsFormShow(int id) const;
    void ReleaseState(int id);
    void ReleaseAllUIState();
    void OnCloseAll();
    void ForgetAll(); // the player leaves the world: hidden without being asked, and each forgets him
    void HideAllStateExceptWithParam(std::vector<int>& keep); // each window uses up one entry
    static void GetAlwaysShowState(std::vector<int>& states);
    void removeAllHideState(); // the layouts of hidden windows, but for those that are needed again and again
    void removeAllHideStateEx();
    void ReLoadUI();

    void Listen(UIEvent name, CUIState& window);

    // Named events reach the windows that listen to them, in the order of their numbers.
    template <class... V> void SetEvent(UIEvent name, const V&... values) { SetEventTo(WND_All, name, values...); }
    template <class... V> void SetEventTo(int target, UIEvent name, const V&... values)
    {
        const SParam all[4] = {values...};
        Deliver(target, name, all);
    }
    // The same at the end of the step; what equals the last one waiting is dropped.
    template <class... V> void SetNextLogicEvent(int target, UIEvent name, const V&... values)
    {
        Queue({target, name, {values...}});
    }

private:
    CUIState* CreateState(int id);
    void Deliver(int target, UIEvent name, const SParam (&values)[4]);
    void Queue(UIEVENT event);
    template <class Keeps> void RemoveHidden(Keeps keeps);

    std::map<int, CUIState*> m_mapState;
    std::map<UIEvent, std::map<int, CUIState*>> m_Listeners;
    std::deque<UIEVENT> m_Events;
};

CUIObjectManager* UIManager(); // null before the kernel has made it
