#include "Engine/UI/Control/BatchNode.h"

#include "Engine/Base/Records/Skin.h"
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/Skin.h"
#include "Engine/UI/UIResource.h"
#include "Stage/Frame.h"
#include "Stage/Log.h"
#include "Stage/Motion.h"

using stage::Picture;
using stage::Ref;

void CBatchNode::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    std::string picture(def.attribute.pic);
    if (const auto* effect = _getAnimation(def.attribute.aniid)) {
        m_nAniId = effect->id;
        const std::string sheet(effect->sheet);
        stage::FrameStore::get().load(sheet);
        picture = sheet.substr(0, sheet.rfind('.'));
        if (picture.size() < sheet.size()) picture += ".png";
    }
    if (picture.empty()) return;
    m_pBatch = stage::Batch::make(picture);
    if (!m_pBatch) return stage::Log::line("CreateBatchNode failed %s", picture.c_str());
    m_pBatch->size(size());
    attach(m_pBatch);
}

void CBatchNode::OnAddBatchNode(const CBNode* node)
{
    if (node && m_pBatch) Enter(*node, SpriteOf(node->name), *m_pBatch);
}

Ref<Picture> CBatchNode::SpriteOf(const std::string& frame) const
{
    const auto* effect = _getAnimation(m_nAniId);
    if (!effect) return Picture::make(m_pBatch->texture());
    auto sprite = Ref<Picture>::make();
    if (!frame.empty())
        sprite->showFrame(stage::FrameStore::get().find(frame));
    else if (const auto round = Skin::Animation(*effect))
        sprite->run(stage::Motion::forever(round));
    return sprite;
}

void CBatchNode::OnAddBatchText(const CBNode* node)
{
    if (!node) return;
    const stage::TextStyle style{.font = "Arial", .size = 12, .edgeWidth = 1, .horizontal = 1, .vertical = 1};
    auto label = CStrokeLabel::create(node->name, style, {}, {});
    Enter(*node, label, *this);
}

void CBatchNode::Enter(const CBNode& node, Ref<Node> shown, Node& parent)
{
    if (!m_Nodes.try_emplace(node.key, shown).second) return;
    shown->tint(TintOf(node.colour));
    shown->anchor({0.5f, 0.5f});
    shown->position({node.x, node.y});
    parent.attach(shown);
}

void CBatchNode::OnChangeNodePos(const CBNode* node)
{
    const auto found = node ? m_Nodes.find(node->key) : m_Nodes.end();
    if (found != m_Nodes.end()) found->second->position({node->x, node->y});
}

void CBatchNode::OnRemoveBatchNode(const CBNode* node)
{
    const auto found = node ? m_Nodes.find(node->key) : m_Nodes.end();
    if (found == m_Nodes.end()) return;
    found->second->detachSelf();
    m_Nodes.erase(found);
}

void CBatchNode::OnRemoveAllBatchNode(std::monostate)
{
    for (const auto& [key, node] : m_Nodes) node->detachSelf();
    m_Nodes.clear();
}

void CBatchNode::Resize(stage::Size size)
{
    this->size(size);
    if (m_pBatch) m_pBatch->size(size);
}
