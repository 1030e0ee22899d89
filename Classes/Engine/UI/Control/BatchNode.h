// Many small sprites and texts, each with a number by which its window adds, moves and removes it.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Stage/Batch.h"

class CBatchNode : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void OnSetCX(float width) override { Resize({width, size().h}); }
    void OnSetCY(float height) override { Resize({size().w, height}); }

    void OnAddBatchNode(const CBNode* node) override;
    void OnAddBatchText(const CBNode* node) override;
    void OnChangeNodePos(const CBNode* node) override;
    void OnRemoveBatchNode(const CBNode* node) override;
    void OnRemoveAllBatchNode(std::monostate) override;

private:
    stage::Ref<stage::Picture> SpriteOf(const std::string& frame) const;
    void Enter(const CBNode& node, stage::Ref<stage::Node> shown, stage::Node& parent);
    void Resize(stage::Size size);

    std::unordered_map<int64_t, stage::Ref<stage::Node>> m_Nodes;
    stage::Ref<stage::Batch> m_pBatch;
    int m_nAniId = -1; // of its sprites; without one they show the batch's picture
};
