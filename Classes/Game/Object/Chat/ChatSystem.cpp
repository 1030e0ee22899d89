#include "ChatSystem.h"

#include "NotYet.h"

std::vector<int> CChatSystem::GetSystemType(int mask)
{
    constexpr int kPlaces = 10;
    std::vector<int> places;
    for (int bit = 0; bit < kPlaces; ++bit)
        if (mask & 1 << bit) places.push_back(1 << bit);
    return places;
}

CChatSystem* GetChatSystem() NOT_YET_GIVES(GetChatSystem, &Neutral<CChatSystem&>())
void CChatSystem::Release() NOT_YET(CChatSystem::Release)
void CChatSystem::RecordPlayOver() NOT_YET(CChatSystem::RecordPlayOver)
void CChatSystem::AddSystemMsg(const std::string&) NOT_YET(CChatSystem::AddSystemMsg)
