#include "BuffState.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Achieve.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Skill/Buffs.h"

namespace {

enum : int {
    BUFF_AttackSpeed = 151,
    BUFF_CastSpeed = 152,
    BUFF_Heals = 153,
    BUFF_HpStore = 155,
    BUFF_MpStore = 156,
    BUFF_FirstTitle = 257,
    BUFF_LastTitle = 288,
    BUFF_Vip = 289,
};

bool IsStore(int type) { return type == BUFF_Heals || type == BUFF_HpStore || type == BUFF_MpStore; }
bool IsTitle(int type) { return type >= BUFF_FirstTitle && type <= BUFF_LastTitle; }

// The server may send any amount.
int64_t Whole(double amount) { return std::isnan(amount) ? 0 : int64_t(std::clamp(amount, -1e15, 1e15)); }

std::string EffectOf(const CBuffInfo& buff, int type)
{
    if (type == BUFF_Heals)
        return Coloured(2,
                        "每秒恢复" + tostring(buff.hpPerSecond) + "血量值和" + tostring(buff.mpPerSecond) + "魔法值") +
               "\\n";
    if (IsTitle(type)) {
        const auto* title = Row<_DBC_TOP_TITLE>(type - BUFF_FirstTitle);
        return title ? Coloured(2, title->text) + "\\n" : "";
    }
    const auto [name, value] = GetAttribName(type, float(buff.amount));
    const bool numbers = type != BUFF_AttackSpeed && type != BUFF_CastSpeed;
    return name.empty() ? "" : Coloured(2, name + (numbers ? value : "")) + "\\n";
}

std::string RestOf(const CBuffInfo& buff, int type, int64_t milliseconds)
{
    if (IsStore(type)) return Coloured(1, "剩余总量：" + tostring(Whole(buff.amount)));
    if (IsTitle(type) || type == BUFF_Vip) return "";
    return Coloured(1, "剩余时间:" + TimeText(milliseconds / 1'000, "hh:mm:ss") +
                           (buff.uses > 0 ? "   剩余次数:" + tostring(buff.uses) : ""));
}

} // namespace

void CBuffState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CBuffState::OnShow},
        {CMD_AddBuff, &CBuffState::Draw},
        {CMD_RemoveBuff, &CBuffState::Draw},
        {Every(1'000), &CBuffState::Draw},
        {UI_CLICK, &CBuffState::OnClose}, // any tap, also beside it
    });
}

// Beside the button that was touched.
void CBuffState::OnShow(stage::Vec at)
{
    constexpr stage::Vec kBeside{20, -350};
    Ctrl().Set<ATTR_POS>({at.x + kBeside.x, std::max(at.y + kBeside.y, 0.0f)});
    Draw();
}

void CBuffState::Draw()
{
    const int64_t now = GetMSTime();
    std::vector<const CBuffInfo*> working;
    for (const auto& [id, buff] : RoleData<Buffs>())
        if (buff.end >= now) working.push_back(&buff);
    for (auto [row, buff] : Ctrl("ListBuff").Fill(working)) {
        const auto* icon = Row<_DBC_BUFF>(ShownType(*buff));
        row["Button_Buff&Pic_Buff"].Pic(icon ? std::string_view(icon->picture) : "");
        row["Button_Buff&Buff_Show"].Text(BuffText(*buff, buff->end - now));
    }
}

int ShownType(const CBuffInfo& buff)
{
    constexpr struct {
        int type, level, shown;
    } kOthers[] = {{70, 83, 147}, {1, 83, 148}, {3, 84, 149}, {144, 1, 150}};
    for (const auto& [type, level, shown] : kOthers)
        if (buff.type == type && buff.level == level) return shown;
    return buff.type;
}

std::string BuffText(const CBuffInfo& buff, int64_t milliseconds)
{
    const int type = ShownType(buff);
    return Coloured(7, PlainText(buff.name)) + "\\n" + EffectOf(buff, type) + RestOf(buff, type, milliseconds);
}
