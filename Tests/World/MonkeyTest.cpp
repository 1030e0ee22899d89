// A monkey plays in the town on a bad line, once poor and once rich: it touches what is really there, in no order, and
// nothing may last that mustn't, least of all other money or things than the server says he has, wherever they lie.
// Nothing is paid for a second time before he knows of the first. A minute of it runs under the sanitizers, else only
// for who asks: MONKEY=7 MINUTES=120 ./test Monkey, a number for other deeds and another kind of server, and how long
// he plays by his own clock. All that he and the server have done stands in the log.
#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/Message.h"
#include "ClientNet/Source/Requests.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/Connect.h"
#include "Engine/UI/Control/ScrollView.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModItem.h"
#include "Game/GameModule/Trade/ModConsign.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/GirlData.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Mail/Mailbox.h"
#include "Game/Object/Trade/ConsignMarket.h"
#include "Game/Object/Trade/StallData.h"
#include "Stage/Log.h"
#include "Stage/Typing.h"
#include "Stage/Workers.h"
#include "Tests/World/FilledWindows.h"
#include "Tests/World/TownFixture.h"

#include <sys/socket.h>

using namespace test;
using stage::Touch;
using stage::Vec;

namespace {

const char *const s_Seed = getenv("MONKEY"), *const s_Minutes = getenv("MINUTES");

std::atomic<int64_t> s_Now; // microseconds: a minute of his takes a second or two
constexpr int kHurry = 10;  // how many times faster threads sleep

// All that the town has, not its people alone. His warehouse stays open, or he couldn't know what lies there.
constexpr const char kEverything[] = R"(
import importlib, pathlib
for file in sorted(pathlib.Path('LocalServer/Scripts').glob('*.py')):
    importlib.import_module(file.stem)
@asked
def WareHouse_PASSWORD():
    pass
)";

// And strangers, who leave him in peace for some seconds at most. They call themselves and say what they like.
constexpr const char kStrangers[] = R"(
from random import Random
dice = Random(1)
names = '狼 村长 侠客 12345 0 Any {001坏 a\\nb x,y;z|w&v %s%d'.split() + ['W' * 14, 'a\nb', ' ']
texts = ['}' * 20, 'a\\n' * 50, '%s%d', '&104,' * 30, '{001坏', '|V1,11,', '#40 阿木,', '#5(1.-5.999),', '#3TID:3010 Q:1,']
def pester():
    name, other, said, id, clip = dice.choice(names), dice.choice(names), dice.choice(texts), 5001, b'#!AMR\n'
    send(*dice.choice([
        ('SetChatMsg', dice.choice([0, 3, 4, 6, 7, 10, 12, 14, 99]), name, said, 0, 3, 0, 0, 2),
        ('SecretChatMsg', name, said, 0, 0, 0, 0, 0), ('DialogChat', id, name, said, 1, 0, 21, 2), ('GuildChat', name, said),
        ('VoiceChat', -1, id, name, clip, 1, 0, 2, 30), ('VoiceChatChannelID', 10, name, clip, 0, 1, 0, 0, 0),
        ('InviteJoinTeam', name), ('ApplyJoinTeam', id, 0, 0, name), ('RequestDeal', id, '阿木'), ('RequestMarried', id, name),
        ('Apply_AddRelation', dice.choice([1, 5, 6]), id, name, 0, 0, 0, 0), ('InviteToMarryScene', 1, name, other, 2, 3),
        ('CallMember', id, name), ('GuildItemCallPerson', name, 3, 1, 20, 20), ('TeacherExecute', 3, name),
        ('SendPlayerFlower', 0, name, id, dice.choice([199, 21]), 1, said, dice.randrange(2))]))
    later(dice.uniform(1, 20), pester)
entered(lambda: later(3, pester))
)";

constexpr const char kPoor[] = R"(
hero.level, hero.coins, hero.bound_ingots, hero.ingots, hero.points, hero.merit = 3, 2_000, 50, 300, 20, 20
)";
constexpr const char kRich[] = R"(
from Hero import AMOUNTS
vars(hero).update(dict.fromkeys(AMOUNTS, 1_999_999_999), level=60, lessons=-1)
)";

constexpr const char* kManners[] = {"prompt", "late", "seldom", "never", "refuses"};

class Monkey : public TownTest, public testing::WithParamInterface<const char*> {
protected:
    static bool Plays() { return P::s_pProcActive == P::s_pProcMain; }
    int Dice(int below) { return int(m_Dice() % unsigned(below)); }
    void Pass(double seconds)
    {
        for (double past = 0; past < seconds; past += 0.05) {
            s_Now += 50'000;
            stage::Loop::step(0.05);
            if (IsCutOff()) std::this_thread::sleep_for(std::chrono::milliseconds(50 / kHurry)); // the way back sleeps
            Exchange();
        }
    }
    // The server lives by his clock. What either has said by now arrives.
    void Exchange()
    {
        int64_t heard = 0, said = 0;
        for (int tries = 0; tries < 1000 && !HasFailure(); ++tries) {
            for (const std::string& line : server->Tell(double(s_Now) / 1'000'000)) {
                if (!line.starts_with(". ")) {
                    m_bHasAsked &= line.find("strGetPlayerInfo") == std::string::npos; // he enters
                    stage::Log::line("server: %s", line.c_str());
                    const bool again = line.find("before he knew") != std::string::npos;
                    const bool mayFollow = !m_bAnswersChecks || line.starts_with("= UseItem(") ||
                                           line.starts_with("= HandUpgradeMagicItem(");
                    if (again && !mayFollow) ADD_FAILURE() << line << Deeds(); // one pill or meal after the other
                    continue;
                }
                std::istringstream answer(line.substr(2));
                std::getline(answer >> heard >> said >> std::ws, m_Books);
            }
            if (heard == Net()->BytesSent() - m_nUnheard && said == Net()->BytesReceived() + m_nLost) return;
            std::this_thread::sleep_for(std::chrono::microseconds(100));
        }
        m_nUnheard = Net()->BytesSent() - heard; // with a line
        m_nLost = said - Net()->BytesReceived();
    }
    // As the server's (Books.py)
    static std::string Books()
    {
        if (!GetHero()) return "";
        std::map<std::string, std::map<int64_t, int64_t>> books;
        const auto& attributes = GetHero()->m_Attrib;
        books["money"] = {{0, Balance(MONEY_Coin)},       {1, Balance(MONEY_BindIngot)}, {2, Balance(MONEY_Ingot)},
                          {3, Balance(MONEY_StorePoint)}, {4, Balance(MONEY_Merit)},     {5, attributes.nWareCoin},
                          {6, attributes.nWareGold}};
        for (const BAG_TYPE bag : {BAG_Main, BAG_Equipment, BAG_Warehouse, BAG_Stones})
            for (auto& page = books["bag " + std::to_string(bag)]; const CObject_Item* item : ItemsOf(bag))
                page[item->id] = item->count;
        auto &companions = books["companions"], &wear = books["wear"];
        for (const Hero_Obj& one : GetHeroSystem()->heroes) {
            companions[one.id] = one.level;
            for (int place = 1; place <= Hero_Obj::kSlots; ++place)
                if (const CObject_Item* item = one.GetHeroItemByPos(place)) wear[item->id] = one.id;
        }
        for (auto& page = books["girls"]; const int girl : RoleData<Girls>().owned) page[girl] = 1;
        for (auto& page = books["clones"]; const int clone : RoleData<Clones>().owned) page[clone] = 1;
        const CGuildSystem& guild = *GetGuildSystem();
        if (auto& page = books["guild"]; !guild.self.name.empty())
            page = {{0, guild.self.money}, {1, guild.self.todayContribution}, {2, guild.Contribution()}};
        for (auto& page = books["mail"]; const EMail_Detail& mail : RoleData<Mailbox>())
            if (!(mail.state & EMail_Detail::Taken))
                page[mail.id] = int64_t(mail.attachments.size() + mail.items.size());
        if (auto& page = books["stall"]; HasOpenStall())
            for (const StallOffer& offer : OffersOnStall()) page[offer.item] = offer.price;
        for (auto& page = books["market"]; const CConsignNote& note : RoleData<ConsignMarket>().own)
            if (note.id >= 0) page[note.slot] = note.price;

        std::string all;
        for (const auto& [name, page] : books) {
            all += (all.empty() ? "" : " | ") + name;
            for (const auto& [id, what] : page) all += " " + std::to_string(id) + ":" + std::to_string(what);
        }
        return all;
    }
    // Of these the server tells only who asks.
    void AskForBooks()
    {
        const bool isHere = Plays() && GetHero() && !IsCutOff() && !LoginData::m_IsReLogin;
        if (!isHere || std::exchange(m_bHasAsked, true)) return;
        for (const int page : {1, 0}) ModItem()->Request_GetWarehouseItems(page);
        ModConsign()->RequestMyAllConsign();
        ModPlayer()->Request_GirlList();
        ModFaction()->Request_GuildTotalGX();
    }
    static bool IsCutOff() { return Plays() && Net()->Socket() < 0; }
    void Note(std::string deed)
    {
        stage::Log::ordinary(true); // the client says less in the town
        stage::Log::line("%.2f he %s", double(s_Now % 3'600'000'000) / 1'000'000, deed.c_str());
        m_Deeds.push_back(std::move(deed));
        if (m_Deeds.size() > 25) m_Deeds.pop_front();
    }

    std::string Deeds() const
    {
        std::string all = ", after he";
        for (const std::string& deed : m_Deeds) all += "\n  " + deed;
        return all;
    }

    struct SPlace {
        Vec at;
        std::string name;
    };
    static bool EndsTheGame(Vec at)
    {
        for (CForm* form : CForm::Shown())
            if (const CUIObject* touched = form->Taker({.at = at}))
                return touched->Name() == "Button_Exit" || touched->Name() == "Button_Quit";
        return false;
    }
    static void Collect(CUIObject& part, std::vector<SPlace>& places) // whatever may be pressed
    {
        if (!part.isVisible()) return;
        const stage::Vec size{part.size().w, part.size().h};
        const Vec middle = part.toDesign({size.x / 2, size.y / 2});
        if (part.IsTouchEnable() && part.OnGetEnabled() && size.x * size.y < 40'000 &&
            !dynamic_cast<CScrollView*>(&part))
            places.push_back({middle, part.Name()});
        for (CUIObject* child : part.Children()) Collect(*child, places);
    }
    // Mostly on the window on top, sometimes on the main screen, seldom on nothing in particular.
    SPlace Choose()
    {
        std::vector<std::vector<SPlace>> windows;
        const bool onScreen = Dice(10) == 0;
        for (CForm* form : CForm::Shown()) {
            const WND window = form->Owner() ? form->Owner()->GetStateID() : WND{};
            if (!onScreen && Plays() && std::ranges::find(m_MainScreen, window) != m_MainScreen.end()) continue;
            if (auto& places = windows.emplace_back(); Collect(*form, places), places.empty()) windows.pop_back();
        }
        if (windows.empty() || Dice(20) == 0) return {{float(Dice(1066)), float(Dice(600))}, "anywhere"};
        const auto& places = windows[size_t(Dice(Dice(4) ? 1 : int(windows.size())))];
        const auto any = [&] { return places[size_t(Dice(int(places.size())))]; };
        SPlace place = any();
        for (int i = 0; i < 3 && !place.name.starts_with("Button"); ++i) place = any(); // most deeds begin there
        return place;
    }

    void Touch(Touch::Phase phase, Vec at, int finger = 0)
    {
        const Vec pixel = at * stage::Screen::scale() + stage::Screen::border();
        stage::Host::touch(phase, finger, pixel.x, stage::Screen::pixels().h - pixel.y);
        Pass(0.05);
    }
    void Press()
    {
        const auto [at, name] = Choose();
        const bool leads = name.find("Close") != std::string::npos || name == "Button_LoginBack"; // away from here
        if (EndsTheGame(at) || (leads && Dice(4) > 0)) return;
        const int way = Dice(10);
        const bool again = way >= 2 && way <= 5;
        Note((way == 0 ? "holds " : way == 1 ? "swipes from " : again ? "taps twice on " : "taps ") + name);
        Touch(Touch::Down, at);
        if (way == 0) Pass(1);
        const Vec by = way == 1 ? Vec{float(Dice(600) - 300), float(Dice(400) - 200)} : Vec();
        if (way == 1) Touch(Touch::Move, at + by);
        Touch(Touch::Up, at + by);
        if (!again) return;
        if (way > 2) Pass(0.5 * Dice(6)); // nothing seems to happen
        if (EndsTheGame(at)) return;
        for (const auto phase : {Touch::Down, Touch::Up}) Touch(phase, at);
    }
    // Two more fingers come down somewhere, stay for some deeds, and lift, or a call takes them.
    void Rest()
    {
        const int finger = 1 + Dice(2);
        if (const auto rests = m_Resting.extract(finger)) {
            const bool lifts = Dice(4) > 0;
            Note((lifts ? "lifts finger " : "loses finger ") + std::to_string(finger));
            return Touch(lifts ? Touch::Up : Touch::Cancel, rests.mapped(), finger);
        }
        const auto [at, name] = Choose();
        if (EndsTheGame(at)) return;
        Note("rests finger " + std::to_string(finger) + " on " + name);
        m_Resting[finger] = at;
        Touch(Touch::Down, at, finger);
    }
    void Type()
    {
        constexpr const char* kTexts[] = {"你好",     "{001红", "&100,&101,",     "99999999999",
                                          "|5,#42,}", "",       "@阿木 /M1:2:3>", "%s%n"};
        if (!stage::Typing::receiver()) return;
        const char* text = kTexts[Dice(int(std::size(kTexts)))];
        Note(std::string("types ") + text);
        stage::Host::typed(std::string(text) + (Dice(2) ? "\n" : ""));
    }
    int64_t Any(BAG_TYPE bag) // that isn't on his stall
    {
        auto items = ItemsOf(bag);
        std::erase_if(items, [](const CObject_Item* item) { return IsOnStall(item->id); });
        return items.empty() ? 0 : items[size_t(Dice(int(items.size())))]->id;
    }
    // What takes several windows he would hardly ever do by chance.
    void Deal()
    {
        const int64_t item = Any(BAG_Main), worn = Any(BAG_Equipment), stored = Any(BAG_Warehouse);
        const int64_t his = 12'000 + 10 * (1 + Dice(9)); // the third companion's
        const int place = Dice(2), amount = 1 + Dice(500), way = 1 + place;
        const int companion = 1 + Dice(3);
        const std::pair<const char*, std::function<void()>> deals[] = {
            {"stores a thing", [=] { ModItem()->Request_ItemToWarehousefromBag(place, item); }},
            {"takes it back", [=] { ModItem()->Request_ItemToBagFromWarehouse(place, stored); }},
            {"stores money", [=] { ModItem()->Request_WarehouseMoneyOp(way, MONEY_Coin, amount); }},
            {"opens his stall",
             [=] {
                 PutOnStall({item, MONEY_Coin, amount});
                 ModItem()->Request_OpenStall("铺子", OffersOnStall());
             }},
            {"closes it", [] { ModItem()->Request_ShutDownStall(); }},
            {"sells on the market", [=] { ModConsign()->RequestConsignItem(place, int(item), 1, MONEY_Coin, amount); }},
            {"sells money", [=] { ModConsign()->RequestConsignMoney(place, MONEY_Coin, amount, MONEY_Ingot, 1); }},
            {"takes it off", [=] { ModConsign()->RequestUnderConsign(100 + place); }},
            {"takes what it brought", [=] { ModConsign()->RequestCollectConsgin(100 + place); }},
            {"dresses a companion", [=] { ModGirl()->Request_TakeOnHeroEquip(companion, item); }},
            {"undresses him", [=] { ModGirl()->Request_TakeOffHeroEquip(3, his); }},
            {"undresses", [=] { ModItem()->Request_TakeOFF_Equip(worn); }},
            {"gives to his guild", [=] { ModFaction()->Request_SubmitGuildCoin(1, amount); }},
            {"buys there", [=] { ModFaction()->Request_BuyGuildItem(335, 1); }},
            {"opens a letter", [=] { ModActive()->Request_UpdataEmailOpFlag(MAIL_TakeItems, {3 + place}); }},
        };
        const auto& [name, deal] = deals[Dice(int(std::size(deals)))];
        Note(name);
        const CTapped tap;
        deal();
    }
    void Act()
    {
        Unask(BOX_Exit); // he wants to play on
        if (Dice(30) == 0 && Plays() && GetHero()) return Deal();
        const int deed = Dice(100);
        if (deed < 6 && Plays() && GetHero()) { // else he is about to choose another character
            const CWindow& window = AllWindows()[size_t(Dice(int(AllWindows().size())))];
            if (std::ranges::find(kBeforeTheTown, window.id) != std::end(kBeforeTheTown)) return;
            if (window.id == WND_GMState) return; // he isn't one who makes what he wants
            Note(std::string("opens ") + window.name);
            if (Dice(3) > 0) UIManager()->HideAllStateExceptWithParam(m_MainScreen);
            Announced(window.id);
            OpenFilled(window.id);
        } else if (deed < 8 && GetHero()) { // elsewhere it asks whether the game shall end
            Note("presses a key");
            stage::Host::key(Dice(2) ? stage::Key::Back : stage::Key::Menu);
            Pass(0.05); // he sees what it has opened
        } else if (deed < 9) {
            Note("looks at something else");
            stage::Host::background();
            const int away = IsCutOff() ? 0 : Dice(30); // seconds, in which he waits for nothing
            s_Now += away * 1'000'000;
            for (auto& [what, since] : m_Since) since += away * 1'000;
            stage::Host::foreground();
        } else if (deed < 10 && Plays() && Dice(4) == 0) {
            Note("loses the line");
            shutdown(Net()->Socket(), SHUT_RDWR);
        } else if (deed < 14) {
            Type();
        } else if (deed < 22) {
            Rest();
        } else {
            Press();
        }
        Pass(0.05 * Dice(15));
    }

    // What there is to see: controls, and where he stands.
    static size_t Seen(CUIObject& part)
    {
        size_t all = std::hash<std::string>()(part.Name());
        for (CUIObject* child : part.Children())
            if (child->visible()) all = all * 31 + Seen(*child);
        return all;
    }
    static size_t Seen()
    {
        size_t all = GetHero() ? size_t(GetHero()->GetTile().x * 64 + GetHero()->GetTile().y) : 0;
        for (CForm* form : CForm::Shown()) all = all * 31 + Seen(*form);
        return all;
    }
    // How long each of these has lasted, and how long it may, in his seconds.
    void Look()
    {
        const size_t seen = Seen();
        const bool still = std::exchange(m_nSeen, seen) == seen;
        const struct {
            const char* what;
            int seconds;
            bool now;
        } states[] = {
            {"nothing changes any more", 120, still},
            {"he waits for an answer", 60, IsShowing(WND_LoadingNotice)},
            {"the scene is loading", 60, Plays() && IsShowing(WND_LoadingState)},
            {"the line is lost", 60, IsCutOff()},
            {"his books differ from the server's", 120, Plays() && !IsCutOff() && Books() != m_Books},
            {"he is dead and can't come back", 30,
             Plays() && GetHero() && GetHero()->GetHp() <= 0 && !IsShowing(WND_FuHuoState)},
        };
        for (const auto& [what, seconds, now] : states) {
            int64_t& since = m_Since[what];
            if (!now || since == 0) since = GetMSTime();
            if (GetMSTime() - since < seconds * 1'000) continue;
            FAIL() << what << Deeds() << "\nHis books:    " << Books() << "\nThe server's: " << m_Books;
        }
    }
    static void SetAccount() // with which he comes back after a lost line
    {
        LoginData::s_UserName = "lin";
        LoginData::s_Password = "secret1";
    }
    // He may leave; the world has him back.
    void ComeBack()
    {
        if (P::s_pProcActive != P::s_pProcLogIn || Dice(5) > 0) return;
        Note("comes back");
        SetAccount();
        Connect::Start([](bool connected) {
            if (connected) ModPlayer()->Request_EnterGame(1, 1);
        });
        Pass(0.05); // what this has ended closes its line
    }

    std::minstd_rand m_Dice{unsigned(s_Seed ? atoi(s_Seed) : 1)};
    std::deque<std::string> m_Deeds;
    std::map<int, Vec> m_Resting; // fingers
    std::map<std::string, int64_t> m_Since;
    size_t m_nSeen = 0;
    std::vector<WND> m_MainScreen;
    std::string m_Books;                 // the server's
    bool m_bAnswersChecks = true;        // it does: else nobody can tell what it has heard
    bool m_bHasAsked = false;            // for his
    int64_t m_nUnheard = 0, m_nLost = 0; // bytes
};

} // namespace

static const test::Alone alone("Town/Monkey");

TEST_P(Monkey, KeepsTheBooks)
{
    if (!test::sanitized() && !s_Seed) GTEST_SKIP();
    const std::string manner = kManners[Dice(int(std::size(kManners)))];
    m_bAnswersChecks = manner != "never";
    Enter(std::string(kEverything) + kStrangers + GetParam(), {"--paced", "--bad-line", "--manner", manner});
    SetAccount();
    s_Now = GetMSTime() * 1'000;
    stage::Host::clock([] { return s_Now.load(); });
    stage::Workers::g_nHurry = kHurry;
    if (!test::sanitized()) stage::Host::surfaceGone(); // drawing takes the most time
    Pass(3);
    for (const CWindow& window : AllWindows())
        if (IsShowing(window.id)) m_MainScreen.push_back(window.id);
    const int64_t begun = s_Now, end = s_Now + 60'000'000ll * atoi(s_Minutes ? s_Minutes : "1000");
    const auto patience = std::chrono::steady_clock::now() + std::chrono::seconds(s_Minutes ? 540 : 20);
    while (s_Now < end && std::chrono::steady_clock::now() < patience && !HasFailure() && !stage::Loop::quitting()) {
        Act();
        ComeBack();
        AskForBooks();
        Look();
    }
    EXPECT_FALSE(stage::Loop::quitting()) << Deeds();
    std::cout << "He has played for " << (s_Now - begun) / 60'000'000 << " minutes\n";
    stage::Host::clock(nullptr);
}

INSTANTIATE_TEST_SUITE_P(Town, Monkey, testing::Values(kPoor, kRich));
