#include "PresentedState.h"

#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Present.h"
#include "Engine/Base/Text.h"
#include "Game/GameModule/Mail/ModSendFlower.h"
#include "Game/Object/Role/MySelf.h"

constexpr int kCounts[] = {1, 9, 99, 999};
constexpr Numbered kCountButtons{"Pic_Flower&Button_", 0, 3};

void CPresentedState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPresentedState::OnShow},
        {"Button_Banger", UI_CLICK, &CPresentedState::OnTab, TAB_Banger},
        {"Button_RedPacket", UI_CLICK, &CPresentedState::OnTab, TAB_RedPacket},
        {"Button_Flower", UI_CLICK, &CPresentedState::OnTab, TAB_Flower},
        {"Pic_Flower&Button_Red", UI_CLICK, &CPresentedState::OnFlowerType, ROSE_Red},
        {"Pic_Flower&Button_Blue", UI_CLICK, &CPresentedState::OnFlowerType, ROSE_Blue},
        {kCountButtons, UI_CLICK, &CPresentedState::OnFlowerCount},
        {"Pic_Flower&Button_MoneyReplace", UI_CLICK, &CPresentedState::OnMoneyReplace},
        {"Pic_Flower&Button_Anonymous", UI_CLICK, &CPresentedState::OnAnonymous},
        {"Pic_Flower&Button_Present", UI_CLICK, &CPresentedState::OnPresent},
    });
}

// Each time with other words, which he may change.
void CPresentedState::OnShow(int id, std::string_view name, bool isHidden)
{
    m_nTarget = id;
    m_Target = name;
    m_bForIngots = m_bAnonymous = false;
    OnTab(TAB_Flower);
    Page()["Text_Name"].Caption(isHidden ? kSecretFriend : name);
    Page()["Button_Anonymous"].Checked(false);
    Page()["Button_MoneyReplace"].Checked(false);
    OnFlowerType(m_nKind);
    OnFlowerCount(m_nCount);
    const int texts = int(std::ranges::size(Rows<_DBC_PRESENT>()));
    const auto* words = Row<_DBC_PRESENT>(texts > 0 ? RandInt(0, texts - 1) : 1);
    Page()["Edit_Input"].Caption(words ? std::string_view(words->text) : "");
}

// Only flowers can be given; what else a layout has, it shows.
void CPresentedState::OnTab(TAB tab)
{
    Choose(tab,
           {{"Button_Banger", "Pic_Banger"}, {"Button_RedPacket", "Pic_RedPacket"}, {"Button_Flower", "Pic_Flower"}});
}

void CPresentedState::OnFlowerType(int kind)
{
    m_nKind = kind;
    Choose(kind - ROSE_Red, {{"Pic_Flower&Button_Red"}, {"Pic_Flower&Button_Blue"}});
    ShowPresentPrice();
}

void CPresentedState::OnFlowerCount(int button)
{
    m_nCount = button;
    Choose(button, kCountButtons);
    ShowPresentPrice();
}

void CPresentedState::OnMoneyReplace()
{
    m_bForIngots = !m_bForIngots;
    Page()["Button_MoneyReplace"].Checked(m_bForIngots);
    ShowPresentPrice();
}

void CPresentedState::OnAnonymous()
{
    m_bAnonymous = !m_bAnonymous;
    Page()["Button_Anonymous"].Checked(m_bAnonymous);
}

void CPresentedState::ShowPresentPrice()
{
    if (!m_bForIngots) return Page()["Text_Price"].Text("");
    int price = 0;
    for (const auto& row : Rows<_DBC_PRESENT_PRICE>()) {
        if (row.kind != m_nKind || row.count != kCounts[m_nCount]) continue;
        price = row.ingots;
        break;
    }
    Page()["Text_Price"].Text("元宝：{002" + tostring(price) + "}");
}

void CPresentedState::OnPresent()
{
    const int flowers = ToInt(tostring(m_nKind) + tostring(kCounts[m_nCount]));
    ModSendFlower()->RequestSendPlayerFlower(MySelf().name, m_Target, m_nTarget, flowers,
                                             Page()["Edit_Input"].Caption(), m_bForIngots, m_bAnonymous);
    HideOnceSaid();
}
