#include "FuHuoState.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Fight/DeathNews.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

enum REVIVE { REVIVE_InTown = 2, REVIVE_Here = 4 };

// Where nobody knows the scene, it may be tried.
bool MayReviveHere()
{
    const auto* scene = GetSceneCity(MySelf().scene);
    return !scene || scene->reviveHere > 0;
}

SRevival RevivalHere()
{
    constexpr Client_GlobalParamID kPrice{60};
    constexpr int kUsualPrice = 10;
    const auto* scene = GetSceneCity(MySelf().scene);
    const int told = RoleData<DeathNews>().value, price = GetParamByType(kPrice);
    return {.here = scene && scene->reviveHere > 0,
            .byPill = scene && scene->deathPill > 0,
            .ingots = told > 0    ? told
                      : price > 0 ? price
                                  : kUsualPrice};
}

} // namespace

CFuHuoState::CFuHuoState() : CUIState("Dialog_FuHuo")
{
    OnEvent({{UIEvent::PlayerEnterGame, &CFuHuoState::OnEnter}, {UIEvent::AskAgain, &CFuHuoState::OnEnter}});
}

void CFuHuoState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFuHuoState::Draw},
        {UIEvent::HeroDied, &CFuHuoState::Draw},
        {"Button_Revive", UI_CLICK, &CFuHuoState::Revive, REVIVE_InTown},
        {"Button_SamePlace", UI_CLICK, &CFuHuoState::Revive, REVIVE_Here},
    });
}

// The buttons rest at first, for the finger that was still fighting.
void CFuHuoState::Draw()
{
    const DeathNews& news = RoleData<DeathNews>();
    m_nSince = GetMSTime();
    m_Asked.End();
    m_bCounts = news.countdown.Left() > 0;
    for (const char* button : {"Button_Revive", "Button_SamePlace"}) Ctrl(button).Enabled(false);
    Ctrl("Static_Desc").Text(news.text);
    Ctrl("Text_ReviveSpend").Text(ReviveCost(RevivalHere()));
    Ctrl("Text_Time").Visible(m_bCounts);
}

// The server may have missed what was asked of it.
bool CFuHuoState::ComesBack() const
{
    const bool isDead = GetHero() && GetHero()->IsDie() && !RoleData<DeathNews>().text.empty();
    return isDead && !m_Asked;
}

void CFuHuoState::OnEnter() { m_nEntered = GetHero() && GetHero()->IsDie() ? GetMSTime() : 0; }

void CFuHuoState::Tick()
{
    constexpr int kRest = 1'000, kPatience = 3'000;
    if (!GetHero()) return;
    if (m_nEntered > 0 && GetMSTime() - m_nEntered > kPatience) { // he fell while nothing reached him
        m_nEntered = 0;
        DeathNews& news = RoleData<DeathNews>();
        if (GetHero()->IsDie() && news.text.empty()) news.text = "你已被消灭！";
    }
    if (!IsFormShow()) return;
    if (GetMSTime() - m_nSince > kRest) {
        Ctrl("Button_Revive").Enabled(!m_Asked); // or he would be taken away from where he has paid to be
        Ctrl("Button_SamePlace").Enabled(MayReviveHere() && !m_Asked);
    }
    if (!m_bCounts) return;
    const int64_t left = RoleData<DeathNews>().countdown.Left();
    Ctrl("Text_Time").Text("{002" + tostring(left) + "秒}后安全复活");
    if (left > 0 || m_Asked) return;
    m_bCounts = false;
    if (!GetHero()->IsDie()) return;
    ModPlayer()->Request_FuHuo(REVIVE_InTown);
    m_Asked.Begin();
    HideForm();
}

void CFuHuoState::Revive(int how)
{
    ModPlayer()->Request_FuHuo(how);
    m_Asked.Begin();
    if (RoleData<HudData>().fightsByHimself) SetAttackState(0);
}

std::string ReviveCost(const SRevival& revival)
{
    if (!revival.here) return "该场景不能使用{002原地复活}功能！";
    const std::string ingots = "可使用{002" + tostring(revival.ingots) + "元宝}";
    return revival.byPill ? "使用{002续命丹}可原地复活\\n" + ingots + "代替" : ingots + "原地复活";
}
