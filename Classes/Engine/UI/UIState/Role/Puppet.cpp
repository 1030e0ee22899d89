#include "Puppet.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/SheetFrames.h"
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/World/CharacterLook.h"
#include "Game/Object/World/FloatingNumber.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Render/RenderObj/Effect.h"
#include "Stage/Log.h"
#include "Stage/Texture.h"

using stage::Motion;
using stage::Picture;
using stage::Ref;

namespace {

// Another row stands in for one whose pictures can't be had.
template <class R> const R* BodyRow(int id)
{
    const R* row = Row<R>(id);
    if (!row) return nullptr;
    stage::TextureStore::get().add(std::string(row->folder) + "/" + std::string(row->idle.sheet) + ".png");
    return &RowToDraw(*row, row->idle, RES_Cached);
}

bool LooksAtUs(int direction) { return direction >= 3 && direction <= 5; }

} // namespace

CPuppet::CPuppet(const Look& look)
{
    constexpr stage::Tint kWhite{255, 255, 255};
    constexpr float kAbove = 84; // his head
    m_Name = stage::TextBlock::make("", {.font = kGameFont, .size = 14, .edgeWidth = 1, .horizontal = 1, .vertical = 1},
                                    kWhite, {});
    m_Name->anchor({0.5f, 0.5f});
    m_Name->position({0, kAbove});
    attach(m_Name, 1);
    Wear(look);
}

void CPuppet::Wear(const Look& look)
{
    m_Look = look;
    for (const PART part : {Body, Weapon, Wings}) DrawPart(part, {}); // nothing stays of who stood here before
    Draw();
}

void CPuppet::Act(int action, int direction)
{
    m_nAction = action;
    m_nDirection = direction;
    Draw();
}

// Together, so that hand and sword stay in step.
void CPuppet::Draw()
{
    const auto draw = [this](PART part, const auto& row, const ActionCells& cells) {
        DrawPart(part, GetFaceAnimation(cells, row.folder, m_nAction, m_nDirection));
    };
    if (m_Look.monster) {
        const auto* body = BodyRow<_DBC_NPC_ACTORS>(m_Look.body);
        if (!body) return;
        SAnimation animation = GetFaceAnimation(GetFaceModel(*body, m_nAction), body->folder, m_nAction, m_nDirection);
        animation.action = GetNPCFaceActorName(m_nAction, m_nDirection); // they have fewer
        return DrawPart(Body, animation);
    }
    if (const auto* body = BodyRow<_DBC_HUMAN_ACTORS>(m_Look.body)) draw(Body, *body, GetFaceModel(*body, m_nAction));
    const int set = IsNewModel(m_Look.weapon) ? m_Look.sex : 0;
    const auto* weapon = Row<_DBC_WEAPON_ACTORS>(m_Look.weapon);
    const auto* wings = Row<_DBC_SWING_ACTOR>(m_Look.wings);
    weapon ? draw(Weapon, *weapon, GetFaceModel(*weapon, m_nAction, set)) : DrawPart(Weapon, {});
    wings ? draw(Wings, *wings, GetFaceModel(*wings, m_nAction)) : DrawPart(Wings, {});
}

void CPuppet::DrawPart(PART part, const SAnimation& animation)
{
    constexpr stage::Vec kPlaces[] = {{}, {}, {0, -5}};
    Ref<Picture>& sprite = m_Parts[part];
    if (sprite) sprite->detachSelf();
    sprite = nullptr;
    if (animation.sheet.empty()) return;
    sprite = Ref<Picture>::make();
    sprite->anchor({0.5f, 0.5f});
    sprite->position(kPlaces[part]);
    sprite->flip(animation.flip, false);
    const std::string sheet(animation.sheet);
    if (const auto round = SheetRound(std::string(animation.folder) + "/" + sheet + ".plist",
                                      sheet + "_" + std::string(animation.action), animation.frames, animation.frameMs))
        sprite->run(animation.repeat < 0 ? Motion::forever(round) : round); // a blow ends as it ends
    attach(sprite, part == Wings && LooksAtUs(m_nDirection) ? -1 : 0);
}

// Once, shining, above all else.
Ref<Picture> CPuppet::Play(int effect, const Ref<Picture>& before)
{
    constexpr int kRotated = 2, kOnTop = 99'999;
    const auto* row = Row<_DBC_EFFECT>(effect);
    if (!row) return before;
    if (row->sheet.empty() || row->frame.empty()) {
        stage::Log::line("CEffectFrame::PlayEffect invlaid failed NULL == szEffectName || NULL == szPicName");
        return before;
    }
    if (before) before->detachSelf();
    std::string frames(row->frame);
    const std::string facing = CEffect::GetEffectFaceActorName(row->directions, m_nDirection);
    if (!facing.empty()) frames += "_" + facing;
    const auto sprite = Ref<Picture>::make();
    sprite->anchor({0.5f, 0.5f});
    sprite->additive(true);
    sprite->flip(CEffect::GetEffectActorFlipX(m_nDirection, row->directions), false);
    if (row->directions == kRotated) sprite->rotation(GetRotationByDir(m_nDirection));
    sprite->run(Motion::row({SheetRound(std::string(row->sheet), frames, row->frames, row->time),
                             Motion::call([](stage::Node& node) { node.detachSelf(); })}));
    attach(sprite, kOnTop);
    return sprite;
}

void CPuppet::BloodChange(int64_t by, bool critical)
{
    constexpr int kCritical = 7004;
    constexpr float kDigit = 16, kBeside = -50;
    if (by == 0) return;
    if (by < 0 && critical) PlayBloodNumber(GetUIPic(kCritical), {kBeside, 0}, *this);
    const std::string digits = tostring(by), signs = by > 0 ? "+" + digits : digits;
    float x = 0;
    for (const char sign : signs) {
        PlayBloodNumber(std::string("ArtRes/number/image_") + (by > 0 ? "green_" : "red_") + sign + ".png", {x, 0},
                        *this);
        x += kDigit;
    }
}

CPuppet::Look PuppetLook(const CObject_PlayerMySelf& hero)
{
    int body = hero.GetCommonActorID();
    if (body < 1) body = GetDefaultModel(hero.GetSex() != 0);
    return {.body = body, .weapon = GetMySelfWeapon(body), .wings = GetEquipItemID(WORN_Wings), .sex = hero.GetSex()};
}
