#include "ChangeHeadPicState.h"

#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/World/PlayerMySelf.h"

constexpr Numbered kPictures{"PicAni", 1, 4};

void CChangeHeadPicState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CChangeHeadPicState::Draw},
        {{"Button_Pic", 1, 4}, UI_CLICK, &CChangeHeadPicState::ToChangePic},
    });
}

void CChangeHeadPicState::Draw()
{
    for (int n = kPictures.first; n <= kPictures.last; ++n) Ctrl(kPictures[n]).Play(n == m_nPicture);
    Choose(m_nPicture, {"Button_Pic", 1, 4});
}

void CChangeHeadPicState::ToChangePic(int picture)
{
    if (picture == m_nPicture || !GetHero()) return;
    m_nPicture = picture;
    Draw();
    ModPlayer()->Request_SetHeadPicID(picture);
}
