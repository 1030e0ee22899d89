#include "StallInforForm.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "StallState.h"

namespace {

constexpr int kOfPage = 5;
constexpr Numbered kButtons{"Button_Stall", 0, kOfPage - 1};

std::vector<int64_t> StallsNearby()
{
    constexpr int sight = 15;
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return {};
    std::vector<std::pair<int, int64_t>> found; // by their distance in tiles
    CObjectManager::GetMe()->ForEach<CObject_PlayerNPC>([&](const CObject_PlayerNPC& who) {
        const tagPOINT here = hero->GetTile(), there = who.GetTile();
        const int away = std::max(std::abs(int(there.x - here.x)), std::abs(int(there.y - here.y)));
        if (who.GetNpcType() == NPC_Stall && away < sight) found.emplace_back(away, who.GetServerID());
    });
    std::ranges::sort(found);
    const auto ids = found | std::views::values;
    return {ids.begin(), ids.end()};
}

} // namespace

void CStallInforForm::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CStallInforForm::OnShow},
        {CMD_GetStallView, &CStallInforForm::OnView},
        {"Button_NearStall", UI_CLICK, &CStallInforForm::OnNearby},
        {"Button_AllStall", UI_CLICK, &CStallInforForm::OnOwn},
        {kButtons, UI_CLICK, &CStallInforForm::OnStall},
        {"Static_NearPlayer&Button_PrevPage", UI_CLICK, &CStallInforForm::OnTurn, -1},
        {"Static_NearPlayer&Button_NextPage", UI_CLICK, &CStallInforForm::OnTurn, 1},
    });
}

void CStallInforForm::OnShow()
{
    m_nPage = 1;
    OnNearby();
}

void CStallInforForm::OnNearby()
{
    Choose(0, {{"Button_NearStall"}, {"Button_AllStall"}});
    m_Stalls = StallsNearby();
    Draw();
}

void CStallInforForm::OnView()
{
    if (IsShowing(WND_StallState)) HideForm();
}

void CStallInforForm::OnOwn()
{
    HideForm();
    OpenOwnStall();
}

void CStallInforForm::OnTurn(int by)
{
    constexpr NOTICE isFirst{128}, isLast{129};
    const int pages = PagesFor(m_Stalls.size(), kOfPage), page = m_nPage + by;
    m_nPage = std::clamp(page, 1, pages);
    Draw();
    if (page != m_nPage) Notice(by < 0 ? isFirst : isLast);
}

void CStallInforForm::Draw()
{
    const auto shown = m_Stalls | std::views::drop((m_nPage - 1) * kOfPage) | std::views::take(kOfPage);
    for (auto [button, id] : Ctrl().Fill(shown, kButtons)) {
        const auto* stall = CObjectManager::GetMe()->FindServerObject<CObject_PlayerNPC>(id);
        button["Static_PlayerName"].Caption(stall ? stall->GetInforName() : "");
        button["Static_PlayerLevel"].Caption(stall ? stall->GetCharName() : "");
    }
    Ctrl("Static_NearPlayer", "Text_Page").Caption(m_nPage);
    Ctrl("Nothing").Visible(m_Stalls.empty());
}

void CStallInforForm::OnStall(int button)
{
    if (const int64_t* stall = At(m_Stalls, (m_nPage - 1) * kOfPage + button))
        EventManager()->SetGameEvent(REQUEST_GetStallview, *stall);
}
