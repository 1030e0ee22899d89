// A little figure in a window: a person with weapon and wings, or a monster. It is nobody in the world; whoever puts it
// into a control moves it.
#pragma once
#include "Stage/Picture.h"
#include "Stage/TextBlock.h"

class CObject_PlayerMySelf;
struct SAnimation;

class CPuppet : public stage::Node {
public:
    struct Look {
        bool monster = false; // it has a body alone
        int body = 0;         // rows of the actors' tables; 0: none
        int weapon = 0, wings = 0;
        int sex = 0;
    };
    explicit CPuppet(const Look& look);
    void Wear(const Look& look);
    void Act(int action, int direction); // as CObject_Character counts them; always from the first picture
    int GetAction() const { return m_nAction; }
    int GetDir() const { return m_nDirection; }

    void SetName(const std::string& name) { m_Name->text(name); }
    void BloodChange(int64_t by, bool critical = false); // it flies up beside the figure
    void UseSkill(int effect) { m_Skill = Play(effect, m_Skill); }
    void PlayEffect(int effect) { m_Hit = Play(effect, m_Hit); } // what it suffers

private:
    enum PART { Body, Weapon, Wings, PartCount };
    void Draw();
    void DrawPart(PART part, const SAnimation& animation);
    stage::Ref<stage::Picture> Play(int effect, const stage::Ref<stage::Picture>& before);

    Look m_Look;
    int m_nAction = 0, m_nDirection = 4;
    stage::Ref<stage::Picture> m_Parts[PartCount], m_Skill, m_Hit;
    stage::Ref<stage::TextBlock> m_Name;
};

CPuppet::Look PuppetLook(const CObject_PlayerMySelf&);
