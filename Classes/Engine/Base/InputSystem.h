// Touches on the game world, gathered for the active procedure, which reads them once a frame.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Stage/Values.h"

enum InputEventID { INPUT_MOVE = 2, INPUT_DOWN = 5, INPUT_UP = 6 };

struct InputEvent {
    InputEventID id;
    bool handled = false; // later readers skip it
};

class CInputSystem : public tSystem<CInputSystem> {
    KERNEL_CLASS(CInputSystem)

    void Tick() override;

    std::vector<InputEvent>& GetInputQueue() { return m_queue; }
    bool IsEventExist(InputEventID id) const;
    stage::Vec MouseGetPos() const { return m_at; }
    stage::Vec MouseGetPosOld() const { return m_before; }
    void OnActiveApp() { m_skip = true; } // the next tick keeps its touches for the one after
    enum InputCapture { Procedures, Nobody };
    void SetCapture(InputCapture capture) { m_capture = capture; }

    // The ground window hands on what it gets on the world.
    bool OnTouchDown(const stage::Touch& touch);
    void OnTouchMove(const stage::Touch& touch) { MoveTo(touch.at, INPUT_MOVE); }
    void OnTouchUp(const stage::Touch& touch) { MoveTo(touch.at, INPUT_UP); }

private:
    void MoveTo(stage::Vec at, InputEventID id);

    std::vector<InputEvent> m_queue;
    stage::Vec m_at, m_before;
    InputCapture m_capture = Procedures;
    bool m_skip = true;
};

inline CInputSystem* InputSystem() { return CInputSystem::GetMe(); }
