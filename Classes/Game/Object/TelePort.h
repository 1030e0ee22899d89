// Places that lead elsewhere.
#pragma once
#include "Game/Object/Character.h"

class CObject_TelePort : public CObject_Character {
    KERNEL_CLASS(CObject_TelePort)
    ~CObject_TelePort() override;
    void Initial(void*) override;
    void CreateRenderInterface() override;
    void CreateName(const std::string& text, stage::Tint);
};
