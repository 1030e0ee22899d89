#include "RolePages.h"

#include "Engine/UI/UITables.h"
#include "Figure.h"
#include "Game/Object/OtherPlayer.h"
#include "Game/Object/RoleData.h"

static int UsualLevel(PAGE_SYSTEM system) { return system == SYSTEM_Ride ? 39 : system == SYSTEM_Heroes ? 30 : 44; }

bool HasOpened(PAGE_SYSTEM system)
{
    constexpr NOTICE opensLater{45};
    int level = UsualLevel(system), circle = 0;
    const bool opened = GetOpenSystemNeedLevel(system, level, circle);
    if (!opened) Notice(opensLater, circle, level);
    return opened;
}

bool OtherHasOpened(PAGE_SYSTEM system)
{
    constexpr NOTICE notYet{101};
    const auto& player = RoleData<OtherPlayer>();
    int level = 0, circle = 0;
    if (player.isRanked) return false;
    const bool opened = GetOpenSystemNeedLevel(system, player.level, player.circle, level, circle);
    if (!opened) Notice(notYet);
    return opened;
}

void ShowRoleLine(const CtrlRef& panel, int row, Values values)
{
    panel[GetRoleAttrXml(row)].Text(FormatClientString(GetRoleAttrString(row), values));
}

void ShowFigure(const CtrlRef& page, const Look& look)
{
    static constexpr CFigure figure{{.body = "Pic_Role_Model",
                                     .weapon = "Pic_Role_Model_Weapon",
                                     .wings = "Pic_Role_Model_Swing",
                                     .head = "Pic_Role_Model_Head",
                                     .bodyEffect = "Pic_Role_Model_BodyEffect"}};
    figure.Show(page["Pic_Model"], look);
}
