#include "IdentifyPage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Forging.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/ShopGoods.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "MaterialShop.h"

namespace {

constexpr Client_GlobalParamID kLastLineFrom{19}, kLockItem{20};
constexpr Numbered kLocks{"Button_Lock_", 1, CIdentifyPage::kLines}, kInfos{"Static_Info", 1, CIdentifyPage::kLines};

enum { PLACE_Identify, PLACE_Wash = 2 };

// With the range in which such a line is found.
std::string TextOf(const ItemLine& line)
{
    const auto* found = Row<_DBC_MAX_SMITH_ATTR>(line.attribute);
    const AttribText text = found ? GetAttribName(line.attribute, line.Amount()) : AttribText();
    return text.name.empty() ? "" : Coloured(COLOUR_Fine, text.name + text.value) + "{001(" + found->range + ")}";
}

} // namespace

void CIdentifyPage::registerAllCallFunc()
{
    CEquipPage::registerAllCallFunc();
    Bind({
        {CMD_SysEquipAuthenticate, &CIdentifyPage::Refresh},
        {kLocks, UI_CLICK, &CIdentifyPage::OnLock},
        {"Button_Start_Clear", UI_CLICK, &CIdentifyPage::OnStart},
    });
}

// What he has locked stays so until he opens it or takes another piece.
void CIdentifyPage::Draw()
{
    if (std::exchange(m_nLocked, m_Work.piece) != m_Work.piece) m_Locks = {};
    CEquipPage::Draw();
}

bool CIdentifyPage::IsResultOf(int operation) const
{
    return operation == FORGING_Identify || operation == FORGING_Wash;
}

int CIdentifyPage::OpenLines(const CObject_Item& piece) const
{
    const bool isOpen = piece.level >= GetParamByType(kLastLineFrom) && (m_Last == LastLine::Always || !piece.bound);
    return isOpen ? kLines : kLines - 1;
}

bool CIdentifyPage::IsWashed() const
{
    const CObject_Item* piece = Piece();
    if (!piece) return false;
    const auto lines = piece->Lines();
    return std::ranges::count_if(lines, [](const ItemLine& line) { return line.attribute != 0; }) >= OpenLines(*piece);
}

bool CIdentifyPage::Takes(int place) const { return place == (IsWashed() ? PLACE_Wash : PLACE_Identify); }

ForgingNeed CIdentifyPage::Locks() const
{
    if (!IsWashed()) return {};
    const int item = GetParamByType(kLockItem);
    return {std::ranges::count(m_Locks, true), CObject_Bag::GetBagItemNumber(item), GetPriceByItemTID(item)};
}

void CIdentifyPage::DrawPiece(const CObject_Item* piece)
{
    const int opensFrom = GetParamByType(kLastLineFrom);
    const bool washed = IsWashed();
    const auto lines = piece ? piece->Lines() : std::array<ItemLine, kLines>();
    for (int n = 1; n <= kLines; ++n) {
        const ItemLine& line = lines[size_t(n - 1)];
        const bool comes = n == kLines && piece && piece->level < opensFrom;
        Ctrl(kInfos[n]).Text(!piece                ? ""
                             : line.attribute != 0 ? TextOf(line)
                             : comes               ? "{007(强化+" + tostring(opensFrom) + "开启)}"
                                                   : "{007(未鉴定)}");
        Ctrl(kLocks[n]).Visible(washed && n <= OpenLines(*piece));
    }
    ShowPlace(PLACE_Identify, "Process_Grid_Stuff", "Static_Stuff_Num", !washed);
    ShowPlace(PLACE_Wash, "Process_Grid_Wash", "Static_Wash_Num", washed);
    Ctrl("Button_Start").Visible(!washed);
    Ctrl("Button_Start_Clear").Visible(washed);
    Ctrl("Button_Start_Clear", "Ani_New").Play(washed && !IsAwaited());
    const CObject_PlayerMySelf* hero = GetHero();
    Ctrl("Static_IdentifyTimes").Caption("您的鉴定积分:" + (hero ? tostring(hero->m_Attrib.nIdentifyTimes) : ""));
    DrawLocks();
}

void CIdentifyPage::DrawLocks() const
{
    const ForgingNeed need = Locks();
    for (int n = 1; n <= kLines; ++n) {
        const bool locked = m_Locks[size_t(n - 1)];
        Ctrl(kLocks[n]).Selected(locked);
        Ctrl(kLocks[n]).Checked(locked, "Pictrue_check_OK");
        Ctrl(kLocks[n]).Checked(!locked, "Pictrue_check");
    }
    ShowMaterial(Ctrl("Process_Grid_Lock"), GetParamByType(kLockItem), need);
    Ctrl("Static_Lock_Num").Caption("需要" + tostring(need.count) + "个");
    for (const char* name : {"Process_Grid_Lock", "Static_Lock_Num"}) Ctrl(name).Visible(need.count > 0);
}

// While they are washed he sees none that will stay.
void CIdentifyPage::OnLock(int line)
{
    if (RoleData<ForgingData>().ordered) return Notice(NOTICE_TooSoon);
    bool& locked = m_Locks[size_t(line - 1)];
    locked = !locked;
    DrawLocks();
    DrawCosts();
}

bool CIdentifyPage::Start()
{
    if (!Piece()) return false;
    if (IsWashed())
        Operate(FORGING_Wash, {Ingots(), m_Locks[0], m_Locks[1], m_Locks[2], m_Locks[3], kPayMode});
    else
        Operate(FORGING_Identify, {Ingots(), kPayMode});
    return true;
}
