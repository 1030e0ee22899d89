#include "MagicBeadShow.h"

#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Magic/MagicAttributes.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "MagicCells.h"

static std::string GivenBy(const _DBC_MAGIC_ITEM& bead, int tid)
{
    if (tid == GetParamByType(PARAM_ExpBead)) return "{007经验魔珠，吞噬可增加魔珠经验" + tostring(bead.exp) + "}";
    std::string text;
    for (const auto& [id, value] : BeadAttributes(tid, bead.quality, MagicBeads::kMostLevel))
        text += ShowBaseAttrib(id, value);
    return text;
}

void CMagicBeadShow::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMagicBeadShow::OnShow},
        {"Button_Enter", UI_CLICK, &CMagicBeadShow::OnClose},
    });
}

void CMagicBeadShow::OnShow()
{
    constexpr Client_GlobalParamID highest{31};
    m_Quality.Clear();
    for (int quality = 0; quality <= GetParamByType(highest); ++quality)
        if (const std::string name = GetBeadColorDesc(quality); !name.empty()) m_Quality.Add(name, quality);
    m_Quality.Choose(0);
}

void CMagicBeadShow::OnQuality(int quality)
{
    m_Bead.Clear();
    for (const auto& bead : Rows<_DBC_MAGIC_ITEM>())
        if (bead.quality == quality) m_Bead.Add(bead.name, bead.id / 100);
    Ctrl("Static_choseboxItem").Caption("");
    const auto* first = First<_DBC_MAGIC_ITEM>(&_DBC_MAGIC_ITEM::quality, quality);
    first ? m_Bead.Choose(first->id / 100) : OnBead(0);
}

void CMagicBeadShow::OnBead(int tid)
{
    CObject_Item bead;
    bead.tid = tid;
    bead.circle = m_Quality.Value();
    const auto* row = Row<_DBC_MAGIC_ITEM>(int64_t(tid) * 100 + bead.circle);
    const std::string colour = "{" + GetBeadColor(bead.circle);
    Ctrl("Static_Name").Text(row ? "魔珠名称:" + colour + row->name + "}" : "");
    Ctrl("Static_Quality").Text("魔珠品质：" + colour + GetBeadColorDesc(bead.circle) + "}");
    Ctrl("Static_Level").Text("魔珠等级: " + tostring(MagicBeads::kMostLevel));
    Ctrl("Static_Attribute").Text(row ? "魔珠属性:" + GivenBy(*row, tid) : "");
    ShowBead(Ctrl("Button_MagicBead"), row ? &bead : nullptr);
}
