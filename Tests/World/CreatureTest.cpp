#include "Engine/Base/Records/Creature.h"

#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/Player.h"
#include "Engine/Base/Records/Skin.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Load/TextureCache.h"
#include "Game/Object/Map/TelePort.h"
#include "Game/Object/World/HpBar.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/SpecialNPC.h"
#include "Stage/Files.h"
#include "Stage/GlyphRow.h"
#include "Stage/Renderer.h"
#include "Stage/TextBlock.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

template <class T> void find(Node& tree, std::vector<T*>& found)
{
    if (!tree.visible()) return;
    if (auto* node = dynamic_cast<T*>(&tree)) found.push_back(node);
    for (const auto& child : std::vector(tree.children())) find(*child, found);
}
// What can be seen over all heads.
template <class T> std::vector<T*> overheads()
{
    std::vector<T*> found;
    find(CRenderSystem::Layer(LAYER_BEYOND), found);
    return found;
}
std::vector<std::string> texts()
{
    std::vector<std::string> texts;
    for (const auto* label : overheads<TextBlock>())
        if (!label->text().empty()) texts.push_back(label->text());
    return texts;
}
using Texts = std::vector<std::string>;

class Creature : public WorldTest {
protected:
    Creature()
    {
        RegisterPictureCaches();
        Host::folders(SOURCE "Resources/", folder() + "own");
        Settings() = {};
        table<_DBC_MONSTER_TEMPLATE>(205, {"1\t2\t0\t狼\t0\t0\t0\t3\t0\t60" + zeros(11) + "\t0\t0\t5000\t0"});
        table<_DBC_NPC_TEMPLATE>(201, {"10000001\t1\t0\t村长\t0\t2\t0\t70\t0\t0"});
        table<_DBC_NPC_ACTORS>(1002, {"2\t2\t-1\tArtRes/Monster\t-1\twolf@2x\t4\t150"});
        table<_DBC_HUMAN_ACTORS>(1000, {"70\t0\t70\t-1\t0\tArtRes/Player\thero@2x\t4\t150"});
        table<_DBC_UI_PICTURE>(5251, {"7001\tArtRes/UI/share/hp_back@2x.png", "7002\tArtRes/UI/share/hp_fill@2x.png",
                                      "7003\tArtRes/UI/share/dodge@2x.png"});
        table<_DBC_FONT_COLOR>(5277, {"1\t255\t0\t0"});
        table<_DBC_SHOW_COLOR>(5255, {"3\t255\t0\t0\t\tVIP3", "17\t0\t0\t0\t\tVIP17", "102\t0\t0\t0\t\tduke"});
    }
    ~Creature() override { Settings() = {}; }

    static std::string zeros(int count)
    {
        std::string text;
        while (count--) text += "\t0";
        return text;
    }
    CObject_PlayerNPC& wolf(NPC_TYPE type = NPC_Monster)
    {
        auto& wolf = *objects.NewPlayerNPC(++last, {.templateID = 1, .type = type, .hp = 60});
        wolf.SetMaxHp(60);
        wolf.SetPosition({500, 500, 0});
        return wolf;
    }
    CObject_PlayerOther& player(const std::string& name)
    {
        auto& player = *objects.NewPlayerOther(++last);
        player.SetActorID(70);
        player.Initial(nullptr);
        player.SetShowName(name);
        player.SetHp(10);
        player.SetPosition({500, 500, 0});
        return player;
    }
    CObject_PlayerMySelf& hero()
    {
        auto& hero = *objects.NewPlayerMySelf(1);
        hero.CObject_PlayerOther::SetPosition({400, 500, 0});
        return hero;
    }
    int64_t last = 3'000;
};

} // namespace

TEST_F(Creature, LivesDiesLiesAndLivesAgain)
{
    CObject_PlayerNPC& beast = wolf();
    EXPECT_EQ(beast.GetCharName(), "狼");
    EXPECT_EQ(beast.GetLevel(), 3);
    beast.SetMaxHp(0);
    EXPECT_EQ(beast.GetMaxHp(), 1);
    beast.SetHp(-5);
    EXPECT_EQ(beast.GetHp(), 0);
    EXPECT_EQ(beast.CharacterLogic_Get(), LOGIC_Dead);
    for (const uint32_t state : {1 << STATE_CantMove, 0}) beast.SetState(state);
    beast.UpdateBody({.action = ACTION_BeAttacked});
    EXPECT_EQ(beast.GetCurrentAction(), ACTION_Dead) << "nothing makes it stand";
    objects.AddWillDeleteObj(last);
    pass(4'975);
    EXPECT_FALSE(beast.IsDelete());
    EXPECT_LT(beast.GetAlpha(), 255);

    beast.SetHp(60);
    EXPECT_FALSE(beast.IsDie());
    EXPECT_EQ(beast.GetAlpha(), 255);
    EXPECT_EQ(beast.GetCurrentAction(), ACTION_Idle);
    beast.SetHp(0);
    pass(5'025);
    EXPECT_EQ(objects.FindServerObject(last), nullptr);

    Settings().CloseJoinRank = 1;
    wolf().SetHp(0);
    EXPECT_FALSE(objects.FindServerObject<CObject_Character>(last)->CharacterLogic_Get() == LOGIC_Dead);
}

TEST_F(Creature, NamesAreDrawnFromWhatItIs)
{
    const struct {
        const char* name;
        Texts lines;
        std::vector<Tint> colours;
    } cases[] = {{"{001Lord\\Name", {"Lord", "Name"}, {{255, 0, 0}, {}}},
                 {"{001{002Lord{001s\\Name", {"Lords", "Name"}, {{255, 0, 0}, {}}},
                 {"A{12", {"A{12"}, {{}}},
                 {"{001Lord", {"Lord"}, {{}}},
                 {"a\\\\b\\c\\d\\e", {"a", "b", "c", "d"}, {{}, {}, {}, {}}}};
    for (const auto& c : cases) {
        player(c.name);
        pass(25);
        EXPECT_EQ(texts(), c.lines);
        const auto labels = overheads<TextBlock>();
        for (size_t i = 0; i < std::min(labels.size(), c.colours.size()); ++i)
            EXPECT_EQ(labels[i]->tint(), c.colours[i]) << c.name << ' ' << i;
        objects.ChangeSceneClear();
        EXPECT_TRUE(texts().empty()) << "nothing stays behind";
    }

    CObject_PlayerOther& lord = player("Lord");
    lord.SetCircle(2);
    lord.SetTitle("hunter");
    lord.SetFactionName("wolves");
    lord.SetGuildID(7);
    lord.SetActorNameColor(0x00FF00);
    lord.SetPKValue(100);
    lord.SetVipLevel(3);
    lord.SetPeeragesLevel(2);
    pass(25);
    EXPECT_EQ(texts(), (Texts{"wolves", "VIP3", "duke", "Lord", "<2转>", "<hunter>"}));
    EXPECT_EQ(overheads<TextBlock>()[0]->tint(), (Tint{0, 0, 255}));
    lord.NameFaction("wolves");
    lord.SetPeeragesLevel(INT_MAX);
    pass(25);
    EXPECT_EQ(overheads<TextBlock>()[0]->tint(), (Tint{255, 0, 0})) << "news of his guild";
    lord.SetVipLevel(17); // there are 16
    lord.SetPeeragesLevel(0);
    pass(25);
    EXPECT_EQ(texts(), (Texts{"wolves", "Lord", "<2转>", "<hunter>"}));
    CObject_PlayerNPC::m_ShaBaKeFactionID = 7;
    pass(25);
    EXPECT_EQ(texts()[0], "wolves（神源城）");
    EXPECT_EQ(lord.GetFactionName(), "wolves");
    CObject_PlayerNPC::m_ShaBaKeFactionID = 0;
    lord.SetTitle("../../secret", true); // no picture from elsewhere
    pass(25);
    EXPECT_EQ(texts(), (Texts{"wolves", "Lord", "<2转>"}));
    objects.ChangeSceneClear();

    wolf(NPC_Pet).SetLevel(35);
    pass(25);
    EXPECT_EQ(texts(), Texts{"<35级>狼"});
}

TEST_F(Creature, LifeSettingsAndTheTargetDecideWhatShows)
{
    CObject_PlayerMySelf& self = hero();
    CObject_PlayerNPC& beast = wolf();
    auto& elder =
        *objects.NewPlayerNPC(++last, {.table = TEMPLATES_Npc, .templateID = 10'000'001, .type = NPC_Talking});
    elder.SetPosition({600, 500, 0});
    player("Lord").SetFactionName("wolves");
    const auto shown = [&] {
        pass(25);
        return texts();
    };
    EXPECT_EQ(shown(), (Texts{"狼", "村长", "wolves", "Lord"}));
    Settings().ShowMonsterName = Settings().ShowRoleName = Settings().ShowHp = 0;
    EXPECT_EQ(shown(), (Texts{"村长", "wolves"})) << "guilds have a setting of their own";
    Settings().RefuseChat = 1;
    EXPECT_EQ(shown(), Texts{"村长"}) << "who only talks has no life to lose";
    wolf();
    EXPECT_EQ(shown(), Texts{"村长"}) << "who comes later has no name either";
    EXPECT_EQ(overheads<Picture>().size(), 0u);

    self.CObject_PlayerNPC::SetTargetID(beast.GetID());
    beast.SetHp(15);
    EXPECT_EQ(shown(), (Texts{"村长", "狼", "15/60"}));
    const auto bar = overheads<Picture>();
    ASSERT_EQ(bar.size(), 2u);
    EXPECT_FLOAT_EQ(bar[1]->seen().w, bar[0]->seen().w / 4);
    EXPECT_FLOAT_EQ(bar[1]->position().x, -bar[0]->size().w / 2);
    self.SetAutoAttack(true);
    beast.SetHp(0);
    EXPECT_EQ(shown(), Texts{"村长"});
    EXPECT_EQ(self.GetTargetID(), -1);
    EXPECT_FALSE(self.IsAutoAttack());
}

TEST_F(Creature, ADeathThrowsItBackOnce)
{
    table<_DBC_MONSTER_TEMPLATE>(205, {"1\t2\t0\t狼\t0\t0\t0\t3\t0\t60" + zeros(11) + "\t101\t0\t5000\t0"});
    hero();
    CObject_PlayerNPC& beast = wolf();
    const auto thrown = [&] {
        pass(400);
        return beast.GetRenderInterface()->GetSprite()->position().x - beast.GetOpenGLPosition().x;
    };
    beast.SetHp(0);
    EXPECT_GT(thrown(), 2 * kTileWidth);
    beast.UpdateModle(-1, false);
    EXPECT_LE(std::abs(thrown()), 1);

    // Alive again before it has landed, it stands where it was, on its shadow.
    table<_DBC_TOUSLE_EFFECT>(5056, {"30005\t1\tArtRes/effect\tring@2x\t4\t100"});
    beast.SetHp(60);
    beast.SetHp(0);
    pass(100);
    beast.SetHp(60);
    pass(400);
    const tEntityNode& body = *beast.GetRenderInterface();
    for (const tEntityNode* part : {&body, static_cast<const tEntityNode*>(body.GetPart(tEntityNode::Cloud))})
        EXPECT_EQ(part->GetSprite()->position(), beast.GetOpenGLPosition());
}

TEST_F(Creature, OtherPlayersAreHiddenButNotMonstersLikeThem)
{
    table<_DBC_MONSTER_TEMPLATE>(205, {"2\t70\t1\tguard"});
    CObject_PlayerOther &lord = player("Lord"), &guard = player("Guard");
    guard.SetTemplateID(2);
    hero().SetPingFlag();
    CObject_PlayerOther &late = player("Late"), &seller = player("Seller");
    for (CObject_PlayerOther* who : {&lord, &guard, &late, &seller}) {
        who->SetPosition({600, 500, 0});
        if (who == &seller) who->SetState(1 << STATE_Stall);
        EXPECT_EQ(who->IsEnable(CObject::Visible), who == &guard || who == &seller) << who->GetShowName();
    }
    hero().SetPingFlag();
    EXPECT_TRUE(lord.IsEnable(CObject::Visible));
}

TEST_F(Creature, NumbersRiseAndLeave)
{
    hero();
    CBloodProcess& beast = *wolf().GetBloodProcess();
    Settings().ShowHp = 0;
    const auto numbers = [&] {
        std::string text;
        for (const auto* row : overheads<GlyphRow>()) text += row->text() + ' ';
        return text;
    };
    beast.BloodChanged(-35);
    beast.BloodChanged(0);
    beast.BloodChanged(7);
    beast.EXPChanged(9);
    beast.BloodDodge();
    EXPECT_EQ(numbers(), "-35 +7 +9 ");
    pass(1'000);
    EXPECT_EQ(numbers(), "");
    EXPECT_TRUE(overheads<Picture>().empty());

    for (int coins : {1, 2, 3}) beast.BloodAdd(CBloodProcess::Coin, coins, true);
    std::vector<int> times;
    std::string seen;
    for (int ms = 0; ms < 2'000; ms += 25) {
        pass(25);
        if (numbers().size() > seen.size()) times.push_back(ms);
        seen = numbers();
    }
    EXPECT_EQ(times, (std::vector{0, 525, 1'050}));

    for (int kill = 0; kill < 100; ++kill) beast.BloodAdd(CBloodProcess::Coin, 1, true);
    pass(5'000);
    EXPECT_TRUE(numbers().ends_with(" +91 ")) << numbers(); // the rest as a sum
    pass(1'500);
    EXPECT_EQ(numbers(), "");
}

TEST_F(Creature, GatesRoofsAndThingsOnTheGround)
{
    EXPECT_EQ(objects.NewTelePort(1, 99)->GetRenderInterface(), nullptr);
    objects.NewTelePort(1, 99)->CreateName("nowhere", {});
    auto& gate = *objects.NewTelePort(2, 2);
    for (const char* name : {"north", "south"}) gate.CreateName(name, {});
    EXPECT_EQ(texts(), Texts{"south"});
    gate.SetPosition({500, 500, 0});
    EXPECT_EQ(overheads<TextBlock>()[0]->position(), gate.GetOpenGLPosition());

    table<_DBC_SPECIAL_EFFECT>(5039, {});
    const tagPOINT here{10, 10}, there{12, 10};
    world.Tiles().Set(here, CTileGrid::Covering);
    for (const tagPOINT tile : {here, there}) {
        auto& roof = *objects.NewSpecialOther(3, 72);
        roof.StartPlay(tile);
        EXPECT_TRUE(world.Tiles().Flags(tile) & CTileGrid::Covering);
        objects.DestroyObject(&roof);
        EXPECT_EQ(bool(world.Tiles().Flags(tile) & CTileGrid::Covering), tile == here);
    }
    auto& early = *objects.NewSpecialOther(3, 72);
    early.StartPlay(there);
    world.DistoryMap(); // its map is loaded only now
    early.Cover();
    EXPECT_TRUE(world.Tiles().Flags(there) & CTileGrid::Covering);

    auto& box = *objects.NewItemBox(4, 360);
    box.m_nPicture = 99; // of no row
    box.SetPosition({500, 500, 0});
    EXPECT_EQ(world.listItem(box.GetTile()), std::vector{box.GetID()});
    EXPECT_EQ(box.GetRenderInterface()->GetSprite(), nullptr);
}

TEST_F(Creature, ACrowdIsDrawnTogetherAndCostsNothingWhenItStands)
{
    for (int i = 0; i < 120; ++i) {
        auto& one = i % 3 ? wolf() : player("{001Lord\\" + std::to_string(i));
        one.SetPosition({float(i % 12 * 33), float(1'536 - 20 - i / 12 * 28), 0});
    }
    Renderer::get().units(8); // as on a phone
    pass(1'000);
    EXPECT_LE(Loop::counts().drawCalls, 80);
    const size_t before = allocations();
    for (int i = 0; i < 4; ++i) {
        time.Tick();
        objects.Tick();
    }
    EXPECT_EQ(allocations(), before);
}

TEST_F(Creature, FacesThePlayerForAWhile)
{
    hero();
    CObject_PlayerNPC& beast = wolf();
    beast.SetDirINT(4);
    pass(25);
    beast.FaceToPlayer();
    pass(9'000);
    EXPECT_EQ(beast.GetDirINT(), 6);
    pass(2'000);
    EXPECT_EQ(beast.GetDirINT(), 4);
}
