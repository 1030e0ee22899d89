#include "OverheadName.h"

#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Player.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/UIResource.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Motion.h"

using stage::Motion;
using stage::Node;
using stage::Picture;
using stage::Ref;
using stage::Tint;
using stage::Vec;

namespace {

constexpr Tint kWhite{255, 255, 255}, kRed{255, 0, 0}, kOrange{255, 127, 0}, kBlue{0, 0, 255}, kGreen{0, 255, 0};
constexpr float kLine = 20;

struct SLine {
    std::string text;
    Tint colour = kWhite;
};

// "{001Lord\Name": a backslash ends a line, which may begin with the number of its colour. The last line is white.
std::vector<SLine> LinesOf(const std::string& name, size_t most)
{
    constexpr size_t digits = 3;
    std::vector<SLine> lines;
    for (std::string_view text : ZRU_ConvertStringToVector(name, "\\")) {
        SLine line;
        const bool last = text.data() + text.size() == name.data() + name.size();
        size_t code;
        while ((code = text.find('{')) != text.npos && text.size() - code > digits) {
            if (!last) line.colour = colorToccc3_Ex(ToInt(_getColor(text.substr(code + 1, digits))));
            line.text += text.substr(0, code);
            text.remove_prefix(code + 1 + digits);
        }
        line.text += text;
        if (!line.text.empty() && lines.size() < most) lines.push_back(std::move(line));
    }
    return lines;
}

bool Shows(const CObject_PlayerNPC& who)
{
    const bool dead = who.GetBloodProcess() && who.GetMaxHp() > 0 && who.GetHp() < 1;
    const bool beast = who.GetNpcType() == NPC_Monster || who.GetNpcType() == NPC_Pet;
    const bool hidden = !who.IsEnable(CObject::Visible) || (beast && Settings().ShowMonsterName == 0);
    return !dead && (!hidden || IsOwnTarget(who));
}

// The player may hide the names of others, whose guilds and titles have their own switch.
bool ShowsName(const CObject_PlayerNPC& who)
{
    return Settings().ShowRoleName == 1 || IsOwnTarget(who) || !who.IsStranger();
}

bool HoldsCastle(const CObject_PlayerNPC& who)
{
    const int castle = CObject_PlayerNPC::m_ShaBaKeFactionID;
    return castle > 0 && castle == who.GetGuildID();
}

Tint ColourOf(const CObject_PlayerNPC& who)
{
    constexpr int talks = 2;
    if (who.GetNameColor() >= 0) return colorToccc3_Low(who.GetNameColor());
    if (who.GetNpcType() == NPC_Talking) return kWhite;
    const auto* row = who.GetTemplate();
    return row && row->kind == talks ? kWhite : kRed;
}

const std::string& NameOf(const CObject_PlayerNPC& who)
{
    return who.GetShowName().empty() ? who.GetCharName() : who.GetShowName();
}

} // namespace

int NameColour(int rgb) { return (rgb & 0xFF) << 16 | (rgb & 0xFF00) | (rgb >> 16 & 0xFF); }

bool IsOwnTarget(const CObject_PlayerNPC& who) { return GetHero() && GetHero()->GetTargetID() == who.GetID(); }

void CNPCName::SetPosition(Vec place)
{
    const SShown shown{IsOwnTarget(m_Owner), HoldsCastle(m_Owner), ShowsName(m_Owner), Settings().RefuseChat != 1};
    if (std::exchange(m_Shown, shown) != shown || m_bStale) Draw();
    m_Board->position({std::trunc(place.x), std::trunc(place.y)});
    m_Board->visible(Shows(m_Owner));
}

void CNPCName::Draw()
{
    m_bStale = false;
    m_Board->detachAll();
    DrawTitles(IsPerson(m_Owner.GetNpcType()) ? DrawPlayer() : DrawOther());
    CRenderSystem::AddSenceChild(LAYER_BEYOND, m_Board);
    m_Board->z(m_Shown.target || m_Owner.IsMySelf() ? 0 : -1); // in a crowd these two can still be read
}

float CNPCName::DrawOther()
{
    constexpr float height = 30;
    if (!m_Shown.name) return height;
    std::string name = strReplace(NameOf(m_Owner), "\\", "-");
    if (m_Owner.GetNpcType() == NPC_Pet) name = "<" + tostring(m_Owner.GetLevel()) + "级>" + name;
    AddLabel(name, 14, ColourOf(m_Owner), {0, height});
    return height + kLine;
}

float CNPCName::DrawPlayer()
{
    constexpr size_t few = 4, many = 6;
    float height = 94;
    if (m_Shown.titles && !m_Owner.GetFactionName().empty()) {
        AddLabel(m_Owner.GetFactionName() + (m_Shown.castle ? "（神源城）" : ""), 16,
                 m_Owner.HasRedFaction() ? kRed : kBlue, {0, height});
        height += kLine;
    }
    if (!m_Shown.name) return height;
    std::vector<SLine> lines = LinesOf(NameOf(m_Owner), m_Shown.target ? many : few);
    if (lines.empty()) lines.emplace_back();
    if (m_Owner.GetLineColor() >= 0) lines.front().colour = colorToccc3(m_Owner.GetLineColor());
    DrawFirstLine(lines.front().text, lines.front().colour, height);
    for (const SLine& line : lines | std::views::drop(1)) AddLabel(line.text, 16, line.colour, {0, height += kLine});
    return height + kLine;
}

// Between what he is.
void CNPCName::DrawFirstLine(const std::string& name, Tint colour, float height)
{
    constexpr int highestVip = 16, peerages = 100;
    const int vip = m_Owner.GetVipLevel(), peerage = m_Owner.GetPeeragesLevel(), circle = m_Owner.GetCircle();
    std::vector<Ref<Node>> row;
    const auto add = [&](const std::string& text, Tint tint) { row.push_back(AddLabel(text, 16, tint, {0, height})); };
    const auto addRow = [&](const _DBC_SHOW_COLOR* tag) {
        if (tag) add(tag->name, {uint8_t(tag->red), uint8_t(tag->green), uint8_t(tag->blue)});
    };
    if (vip >= 1 && vip <= highestVip) addRow(Row<_DBC_SHOW_COLOR>(vip));
    if (peerage > 0) addRow(Row<_DBC_SHOW_COLOR>(int64_t(peerage) + peerages));
    add(name, colour);
    if (circle > 0) add("<" + tostring(circle) + "转>", kGreen);

    float left = 0;
    for (const Ref<Node>& label : row) left -= label->size().w / 2;
    for (const Ref<Node>& label : row) {
        label->position({left + label->size().w / 2, height});
        left += label->size().w;
    }
}

void CNPCName::DrawTitles(float height)
{
    constexpr int pictures = 8'000, most = 5;
    constexpr float step = 23;
    const std::string title = m_Shown.name ? m_Owner.GetTitle() : "";
    if (m_Owner.IsTitlePicture()) {
        const auto picture = IsFileName(title) ? Picture::make("ArtRes/TitlePic/" + title + ".png") : nullptr;
        if (picture) AddPicture(picture, height);
        if (picture) height += picture->size().h;
    } else if (!title.empty()) {
        AddLabel("<" + title + ">", 14, kOrange, {0, height});
        height += kLine;
    }
    for (int bit = 0, shown = 0; m_Shown.titles && bit < 32 && shown < most; ++bit) {
        if (!(m_Owner.GetTopTitles() >> bit & 1)) continue;
        ++shown;
        const auto picture = Picture::make(GetUIPic(pictures + bit));
        if (!picture) continue;
        AddPicture(picture, height);
        height += step;
    }
}

void CNPCName::AddPicture(const Ref<Picture>& picture, float height)
{
    picture->anchor({0.5f, 0});
    picture->position({0, height});
    m_Board->attach(picture);
}

// One line, whatever it is called.
Ref<Node> CNPCName::AddLabel(std::string text, int size, Tint colour, Vec place)
{
    std::ranges::replace(text, '\n', ' ');
    const stage::TextStyle style{.font = kGameFont, .size = size, .edgeWidth = 1, .horizontal = 1, .vertical = 1};
    const auto label = CStrokeLabelEx::create(text, style, colour, {});
    label->anchor({0.5f, 0});
    label->position(place);
    m_Board->attach(label);
    return label;
}

CNPCHeadTip::CNPCHeadTip(int state, Vec place) : m_nState(0), m_Place(place) { UpdateHeadState(state); }

CNPCHeadTip::~CNPCHeadTip()
{
    if (m_Mark) m_Mark->detachSelf();
}

void CNPCHeadTip::UpdateHeadState(int state)
{
    constexpr int pictures = 10'000;
    constexpr float low = 100, high = 120, seconds = 0.8f;
    if (state == m_nState || state < 1 || state > 3) return;
    m_nState = state;
    if (m_Mark) m_Mark->detachSelf();
    m_Mark = Picture::make(GetUIPic(pictures + state));
    if (!m_Mark) return;
    const auto at = [this](float height) { return m_Place + Vec{0, height}; };
    m_Mark->anchor({0.5f, 0});
    m_Mark->position(at(low));
    m_Mark->run(Motion::forever(Motion::row({Motion::move(at(high), seconds), Motion::move(at(low), seconds)})));
    CRenderSystem::AddSenceChild(LAYER_ENTITY, m_Mark);
}

std::string FormatObjName(std::string_view name)
{
    const size_t end = name.find_first_of("\\(");
    std::string shown(name.substr(0, end));
    if (end != name.npos && name[end] == '\\') shown += "(召)";
    return shown;
}
