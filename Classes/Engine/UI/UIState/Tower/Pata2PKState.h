// A fight for a layer of the second tower, which the server has decided, is played back.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Arena/PuppetFight.h"
#include "Engine/UI/UIState/Role/Puppet.h"

struct strBattleUnitInfo;
struct strRewardItem;

class CPata2PKState : public CUIState {
public:
    CPata2PKState() : CUIState("Dialog_Pata2PK") {}
    void registerAllCallFunc() override;
    void Tick() override;
    void RequestFastPKOver(bool pays); // to the end at once

private:
    enum PHASE { None, Fights, Over };

    void OnShow();
    void OnHidden();
    void Start();
    void Enter(const strBattleUnitInfo& unit, fVector2 place, int direction);
    void TakeOff();
    CPuppet* getModelByID(int id) const;
    void Begin(PHASE phase);
    void End();
    void Drop(const strRewardItem& award, float turn);
    void OnPKOver();
    void OnReset();

    CPuppetFight m_Fight;
    std::map<int, stage::Ref<CPuppet>> m_Puppets;
    std::vector<stage::Ref<stage::Node>> m_Drops;
    PHASE m_Phase = None;
    int64_t m_nLast = 0;   // step
    bool m_bAgain = false; // he watches it once more, which costs nothing
};
