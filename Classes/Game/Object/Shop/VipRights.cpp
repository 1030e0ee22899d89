#include "VipRights.h"

#include "Engine/UI/UITexts.h"

void RefuseWithoutVip(const std::string& refusal)
{
    constexpr BOX needsVip{20117};
    Ask(needsVip, {refusal + "\\n{001注：点击确定了解VIP详情}"});
}
