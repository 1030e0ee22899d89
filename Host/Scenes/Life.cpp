/*
 * Puts a small cast on the sample map to show what hangs over creatures: names, titles, bars,
 * marks and numbers. Players makes the hero and a row of other players; Others adds people, a pet,
 * a wolf, an item box and a gate. After that Frame sends blood numbers to the wolf and the hero
 * every 40 frames.
 */
#include "Game/Object/Map/TelePort.h"
#include "Game/Object/World/HpBar.h"
#include "Game/Object/World/ItemBox.h"
#include "Host/Scenes/SampleWorld.h"
#include "Host/Scenes/Scenes.h"

namespace host::Scenes {

namespace {

// A few of everybody, with all that stands over them.
class Life : public SampleWorld {
public:
    explicit Life(stage::Node& root) : SampleWorld(root)
    {
        // The hero must come first, for Others gives him the wolf as target through GetHero().
        Players();
        Others();
    }

private:
    void Players()
    {
        auto& hero = *m_Objects.NewPlayerMySelf(++m_nLast);
        hero.Initial(nullptr);
        hero.SetCharName("侠客");
        hero.SetMaxHp(200);
        // The qualified name calls the version of CObject_PlayerNPC itself, past any override in
        // the hero's own class. The same is done for his target below.
        hero.CObject_PlayerNPC::SetHp(170);
        Put(hero, 533, 330); // what one sees goes with him

        auto& lord = Player("{001城主\\{002天下第一\\{003剑客", 150, 200);
        lord.SetVipLevel(3);
        lord.SetPeeragesLevel(2);
        lord.SetCircle(2);
        lord.SetTitle("屠龙者");
        Player("{002夜行\\{004青衣", 300, 200, 90).SetFactionName("神源");
        Player("{005风\\林\\{006火", 450, 200).SetActorNameColor(0xFF4040);
        Player("骑士", 620, 200).RidePetOn(1);
        auto& walks = Player("行者", 760, 200);
        walks.SetDirINT(2);
        walks.UpdateModle(ACTION_Run, true);
        Player("已故", 880, 200).SetHp(0);
    }

    void Others()
    {
        Npc(TEMPLATES_Npc, 10'000'001, NPC_Talking, 150, 480).SetHeadTip(1);
        auto& pet = Npc(TEMPLATES_Monster, 1, NPC_Pet, 270, 480);
        pet.SetMaxHp(60);
        m_pWolf = &Npc(TEMPLATES_Monster, 1, NPC_Monster, 560, 480);
        m_pWolf->SetMaxHp(60);
        m_pWolf->SetHp(25);
        GetHero()->CObject_PlayerNPC::SetTargetID(m_pWolf->GetID());

        // Boxes and gates draw their number from the same counter as the creatures, so no two
        // objects of the scene share one.
        auto& box = *m_Objects.NewItemBox(++m_nLast, 350);
        box.m_nPicture = 1;
        box.m_Name = "木剑";
        box.m_nNameColor = 2;
        Put(box, 700, 480);
        auto& gate = *m_Objects.NewTelePort(++m_nLast, 3);
        Put(gate, 850, 480).CreateName("城外", {});
    }

    void Frame(int number) override
    {
        // Frame 0 counts as well, so the first numbers rise at once.
        if (number % 40) return;
        m_pWolf->GetBloodProcess()->BloodChanged(-35);
        m_pWolf->GetBloodProcess()->BloodCrit();
        GetHero()->GetBloodProcess()->BloodChanged(12);
    }

    // Null until Others sets it; Frame uses it without asking.
    CObject_PlayerNPC* m_pWolf = nullptr;
};

} // namespace

stage::Ref<stage::Node> life()
{
    const auto root = stage::Ref<stage::Node>::make();
    new Life(*root); // to the end
    return root;
}

} // namespace host::Scenes
