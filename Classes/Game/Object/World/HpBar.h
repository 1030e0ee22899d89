// The bar over a head, and what flies up from it: damage, gains, money.
#pragma once
#include "Engine/UI/Control/StrokeLabel.h"
#include "Stage/Picture.h"

class CObject_Athletic;
class CObject_PlayerNPC;

class CBloodProcess {
public:
    explicit CBloodProcess(const CObject_PlayerNPC& owner);
    ~CBloodProcess() { m_Board->detachSelf(); }
    void SetPosition(stage::Vec); // with the life that he has

    void BloodChanged(int by);
    void BloodDodge();
    void BloodCrit();
    void EXPChanged(int by);
    enum GAIN { Exp, Coin, Gold, BindGold };
    void BloodAdd(GAIN, int64_t, bool queued); // queued: one after the other
    void Tick();
    void SetHpNumber(const std::string& text);

private:
    void UpdateProcess();
    void BloodPlayEffect(const stage::Ref<CObject_Athletic>&, stage::Vec from) const;
    void ShowExp(int64_t) const;
    void ShowMoney(GAIN, int64_t) const;

    const CObject_PlayerNPC& m_Owner;
    stage::Ref<stage::Node> m_Board = stage::Ref<stage::Node>::make();
    stage::Ref<stage::Picture> m_Back, m_Fill; // null without their pictures
    stage::Ref<CStrokeLabel> m_Number;         // of his life, once it was needed
    int m_nShownHp = -1, m_nShownMax = -1;
    std::deque<std::pair<GAIN, int64_t>> m_Gains;
    int64_t m_nLastGain = 0;
};
