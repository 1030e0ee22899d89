/*
 * Sets out eight columns, one for each direction, with a running and a fighting monster, a running
 * and a fighting player, and a running rider in each. Folk places them through the helpers of
 * SampleWorld, and Turn gives them direction and action. Only the fighters are remembered, since
 * Frame starts their attack anew every 40 frames.
 */
#include "Host/Scenes/SampleWorld.h"
#include "Host/Scenes/Scenes.h"

namespace host::Scenes {

namespace {

// Everybody does what he can, in all directions.
class Folk : public SampleWorld {
public:
    explicit Folk(stage::Node& root) : SampleWorld(root)
    {
        for (int direction = 0; direction < 8; ++direction) {
            const int x = 60 + 130 * direction;
            Turn(Npc(TEMPLATES_Monster, 1, NPC_Monster, x, 60), direction, ACTION_Run);
            m_Fighting.push_back(&Turn(Npc(TEMPLATES_Monster, 1, NPC_Monster, x, 130), direction, ACTION_Attack));
            Turn(Player("", x, 250), direction, ACTION_Run);
            auto& woman = Player("", x, 370);
            woman.SetActorID(72);
            m_Fighting.push_back(&Turn(woman, direction, ACTION_Attack));
            auto& rider = Player("", x, 510);
            rider.RidePetOn(1);
            Turn(rider, direction, ACTION_Run);
        }
    }

private:
    // Hands back the same creature, so that a call can wrap the making of one and its result can
    // go straight into m_Fighting.
    static CObject_PlayerNPC& Turn(CObject_PlayerNPC& who, int direction, ACTION_STATE action)
    {
        who.SetDirINT(direction);
        who.UpdateModle(action, true);
        who.SetPosition(who.GetPosition());
        return who;
    }
    void Frame(int number) override
    {
        if (number % 40 == 0)
            for (CObject_PlayerNPC* who : m_Fighting) who->UpdateModle(ACTION_Attack, true);
    }
    // Pointers to creatures that m_Objects made; nothing here deletes them.
    std::vector<CObject_PlayerNPC*> m_Fighting;
};

} // namespace

stage::Ref<stage::Node> folk()
{
    const auto root = stage::Ref<stage::Node>::make();
    new Folk(*root); // to the end
    return root;
}

} // namespace host::Scenes
