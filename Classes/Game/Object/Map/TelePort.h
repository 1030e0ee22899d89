// Places that lead elsewhere.
#pragma once
#include "Game/Object/World/Character.h"

class CObject_TelePort : public CObject_Character {
    KERNEL_CLASS(CObject_TelePort)
    ~CObject_TelePort() override;
    void Initial(void*) override;
    void CreateRenderInterface() override;
    void SetPosition(fVector3) override;
    void CreateName(const std::string& text, stage::Tint);

private:
    stage::Ref<stage::Node> m_Name; // null until it has one
};
