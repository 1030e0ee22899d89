// A stage with the scene's layers, on which windows open from layouts that a test writes.
#pragma once
#include "Engine/UI/Form.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Files.h"
#include "Tests/Stage/StageTest.h"

namespace test {

class WindowTest : public StageTest {
protected:
    WindowTest()
    {
        Host::folders(std::string(SOURCE) + "Resources/", folder());
        Files::searchFirst(folder());
        CRenderSystem::InitSenceLayer(*root);
        CState::setEventRecordDelegate(CUIEventRecord::shareUIEventRecord());
        TouchDispatcher();
        CUITypeDefineMgr::sharedUITypeDefineMgr()->ReLoad();
        CDefCtrlMgr::sharedDefCtrlMgr()->ReLoad();
    }
    ~WindowTest() override { CRenderSystem::Layer(LAYER_UI).detachAll(); }

    CUIObjectManager manager;

    void layout(const std::string& file, const std::string& controls)
    {
        Files::makeFolder(folder() + "UI");
        Files::replace(folder() + "UI/" + file, "<Layout><Form>" + controls + "</Form></Layout>");
    }
    static std::string TextIn(CUIObject& control)
    {
        std::string text = control.OnGetCaption();
        for (CUIObject* child : control.Children()) text += TextIn(*child);
        return text;
    }
    void touch(Touch::Phase phase, float x, float y, int id = 0) // a point of the design
    {
        Host::touch(phase, id, x, Screen::pixels().h - y);
    }
    void tap(float x, float y)
    {
        touch(Touch::Down, x, y);
        step();
        touch(Touch::Up, x, y);
        step();
    }
    void swipe(Vec from, Vec by)
    {
        touch(Touch::Down, from.x, from.y);
        touch(Touch::Move, from.x + by.x, from.y + by.y);
        step();
        touch(Touch::Up, from.x + by.x, from.y + by.y);
        step();
    }
};

} // namespace test
