// The functions that tables name, in the running game.
#include "Engine/UI/Callbacks.h"

#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TableNames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "GameFixture.h"

namespace {

class CallbacksTest : public test::GameTest {
protected:
    CObject_PlayerMySelf& MakeHero()
    {
        CObject_PlayerMySelf* hero = CObjectManager::GetMe()->NewPlayerMySelf(1001);
        hero->SetActorID(70);
        hero->Initial(nullptr);
        return *hero;
    }
    // What the server is asked.
    template <class F> std::string heard(F&& happens)
    {
        happens();
        ModPlayer()->Request_EnterGame(0, 0);
        std::string all;
        for (std::string next; (next = server->Received()) != "3, 0, 0";) all += (all.empty() ? "" : "; ") + next;
        return all;
    }
};

struct Named {
    const char* name;
    const CCallBack* call;
};
constexpr Named kAll[] = {
#define CALLBACK(name) {#name, &Callbacks::name},
#include "Engine/UI/CallbackList.inl"
#undef CALLBACK
};

} // namespace

static const test::Alone alone("CallbacksTest");

TEST_F(CallbacksTest, TakeAnyValueWithAndWithoutAHero)
{
    Serve();
    ReachLogin();
    const SParam values[] = {{}, -1, 1, INT64_MAX, "%s{", true, 1.5f};
    for (const bool playing : {false, true}) {
        for (const auto& [name, call] : kAll) {
            if (call == &Callbacks::OnCloseGame || call == &Callbacks::OnVersionUpdata) continue; // the game ends
            SCOPED_TRACE(name);
            for (const SParam& value : values) {
                if (playing && !GetHero()) MakeHero(); // some lead out of the world
                (*call)(value, value, value, value);
            }
        }
        Open(WND_ChangeRoleWaitState); // closing this one leads to the login
        UIManager()->OnCloseAll();
        Frames(5);
    }
}

TEST_F(CallbacksTest, AskTheServer)
{
    Serve();
    ReachLogin();
    ASSERT_GE(Net()->Connect(LoginData::s_LoginIP, LoginData::s_LoginPort), 0);
    MakeHero();
    for (const int id : {5, 7, 9}) {
        auto item = std::make_unique<CObject_Item>();
        item->id = id;
        item->tid = 360;
        item->count = 20;
        AddItemMap(std::move(item));
    }
    CObject_Bag::GetBag(BAG_Warehouse)->AddItem(5);
    CObject_Bag::GetBag(BAG_Main)->AddItem(7);
    const std::string name = "果娘", long_ = "99999999999";
    ASSERT_TRUE(CDataBaseSystem::ReLoadData(TBL_mapNPC,
                                            "INT\tSTRING\tINT\tINT\tINT\tINT\tINT\tINT\n"
                                            "id\tname\tnpc\tkinds\tunread1\tunread2\tx\ty\n"
                                            "2004\tA\t10000020\t0\t0\t0\t47\t20\n"
                                            "1099\tB\t10000020\t0\t0\t0\t8\t9\n"
                                            "1100\tC\t10000021\t0\t0\t0\t1\t1\n",
                                            "mapNPC.txt"));
    const struct {
        const CCallBack& call;
        SParam a, b, c, d;
        const char* asked;
    } cases[] = {
        {Callbacks::OnSplitItem, 7, 0, 0, "12只", "534, 7, 12"},
        {Callbacks::OnSplitItem, 7, 0, 0, "-3", ""},
        {Callbacks::OnInputDealGold, 0, 0, 0, long_, "582, 2147483647, 3"},
        {Callbacks::OnInputDealGold, 0, 0, 0, "", ""},
        {Callbacks::OnAcceptDeal, int64_t(1) << 40, name, 0, 0, "579, 1099511627776, 1"},
        {Callbacks::OnSpecialItemUseItem, 5, 9, 0, 0, "530, 9, 0, 0"},
        {Callbacks::OnSpecialItemUseItem, 5, 0, 0, 0, "530, 5, 0, 0"},
        {Callbacks::OnUseExpCardNPCTalk, 360, int64_t(2001), name, 0, "530, 7, 0, 0; 49, 2, 2001, '果娘', 0; 14400, 1"},
        {Callbacks::OnFlyToWC, 2, 90 << 16 | 28, 0, 0, "790, 2, 28, 90, '', 0, 0"},
        {Callbacks::OnDigKuangNotice, 0, 0, 0, 0, "790, 1, 8, 9, 'B', 0, 1"}, // once, though he stands in two places
        {Callbacks::OnDelSomeoneInMyFriend, 8, name, 0, 0, "2325, 1, 1, 8, '果娘'"},
        {Callbacks::OnAgreeInviteJoinTeam, name, 0, 0, 0, "2346, '果娘', 1, 0"},
        {Callbacks::OnAddFactionMember, 0, 0, 0, name, "2622, -1, '果娘'"},
        {Callbacks::OnOpenAureole, 7, 0, 0, 0, ""},
        {Callbacks::OnOpenFactionWelfare, 2, 0, 0, 0, ""},
        {Callbacks::OnOpenFactionWelfare, 2, 6, 0, 0, "2651, 6; 2653"},
        {Callbacks::RequestSbkTaxing, 30, 0, 0, 0, "'strSetSbkPostion', 54, '', 30"},
        {Callbacks::OnContinuePata2Challenge, 4, 0, 0, true, "'strClientRequestPata2Op', 5, 4, 0, 1"},
        {Callbacks::OnAddSaoDangTimes, 0, 0, 0, 0, "14436, 3, 3, 1, 0"},
        {Callbacks::OnRequestImmPass, 0, 0, 0, 0, "14436, 3, 5, 0, 0"},
        {Callbacks::OnFindOfflineExp, 2, 0, 0, true, "14344, 2, 1"},
    };
    for (const auto& [call, a, b, c, d, asked] : cases) EXPECT_EQ(heard([&] { call(a, b, c, d); }), asked);
}

TEST_F(CallbacksTest, EveryNameInATableIsThatOfOne)
{
    Serve();
    ReachLogin();
    for (const auto& [table, column] : {std::pair{TBL_MsgBoxInfo, 9},
                                        {TBL_MsgBoxInfo, 10},
                                        {TBL_item_special, 2},
                                        {TBL_QuestOpUI, 1},
                                        {TBL_MoreActive, 3},
                                        {TBL_MoreActive, 5},
                                        {TBL_MoreActive, 6}}) {
        const CDataBase* rows = CDataBaseSystem::GetDataBase(table);
        for (int line = 0; rows && line < rows->GetRecordsNum(); ++line) {
            const std::string_view name = rows->TextOf(rows->Search_LineNum_EQU(line), column);
            if (!name.empty() && name != "NULL") EXPECT_TRUE(G_UICallBackFunc(name)) << name;
        }
    }
}
