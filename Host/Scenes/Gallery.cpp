#include "Engine/Base/DataBaseSystem.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIState.h"
#include "Host/Scenes/Scenes.h"
#include "Render/RenderObj/RenderSystem.h"

namespace host::Scenes {

namespace {

class Gallery : public CUIState {
public:
    Gallery() : CUIState("Dialog_Gallery") {}
    void registerAllCallFunc() override { Bind({{UI_SHOWN, &Gallery::Fill}}); }

    void Open()
    {
        const auto def = CCtrlDef::Load("UI/Gallery.xml");
        if (!def) return;
        const auto form = CForm::Build(*this, *def);
        CRenderSystem::AddSenceChild(LAYER_UI, form);
        form->Open();
        ShowForm();
    }

private:
    void Fill()
    {
        Ctrl("Button_Off").Enabled(false);
        Ctrl("Button_Light").Selected(true);
        Ctrl("Button_Tab2").Selected(true);
        Ctrl("Button_Tick").Selected(true);
    }
};

} // namespace

stage::Ref<stage::Node> gallery()
{
    auto root = stage::Ref<stage::Node>::make();
    CRenderSystem::InitSenceLayer(*root);
    CState::setEventRecordDelegate(CUIEventRecord::shareUIEventRecord());
    TouchDispatcher();
    CDataBaseSystem::OpenEarly();
    CDataBaseSystem::OpenAllDataSync();
    CUITypeDefineMgr::sharedUITypeDefineMgr()->Load();
    CDefCtrlMgr::sharedDefCtrlMgr()->Load();
    static auto& window = *new Gallery;
    window.Open();
    return root;
}

} // namespace host::Scenes
