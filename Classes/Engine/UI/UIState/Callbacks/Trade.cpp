// Answers about trades, stalls, consignments and the auction.
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/GameModule/Trade/ModConsign.h"
#include "Game/Object/Chat/ChatLines.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Trade/StallData.h"

namespace {

constexpr NOTICE kNoMessage{135}, kNoAdvert{136}, kNoStall{137};

void Reply(int64_t player, int answer) { EventManager()->SetGameEvent(REQUEST_ReplyDeal, player, answer); }

void Offer(const std::string& typed, int money)
{
    if (!typed.empty()) EventManager()->SetGameEvent(REQUEST_ChangeDealCoin, ToInt(typed), money);
}

void OpenAuction()
{
    Open(WND_BagState);
    Open(WND_AuctionState, 1);
}

} // namespace

const CCallBack Callbacks::OnActive_ConsignGird = [](int slot) { ModConsign()->ReqeustActiveConsignGrid(slot); };
const CCallBack Callbacks::OnConsignItem = [] {};
const CCallBack Callbacks::OnBuyConsign = [](int offer) { ModConsign()->RequestBuyConsign(offer); };
const CCallBack Callbacks::OnAcceptDeal = [](int64_t player) { Reply(player, 1); };
const CCallBack Callbacks::OnRefuseDeal = [](int64_t player) { Reply(player, 0); };
const CCallBack Callbacks::OnInputDealCoin = [](const Answer<std::string>& typed) { Offer(typed, 1); };
const CCallBack Callbacks::OnInputDealGold = [](const Answer<std::string>& typed) { Offer(typed, 3); };
const CCallBack Callbacks::OnAuctionNotice = [] { OpenAuction(); };
const CCallBack Callbacks::OnStallByCoin = [](int64_t item, int money, int price) {
    if (!IsShowing(WND_StallState)) return; // he has left it meanwhile
    const NOTICE refusal = RefusalOfStall(item);
    refusal ? Notice(refusal) : PutOnStall({item, money, price});
};
const CCallBack Callbacks::OnSendStallAdvert = [](const Answer<std::string>& typed) {
    if (typed.value.empty()) return void(Notice(kNoAdvert));
    if (!HasOpenStall()) return void(Notice(kNoStall));
    ModChat()->Request_SendChatMsg(CHANNEL_Sell, typed);
};
const CCallBack Callbacks::OnSendStallLeaveMsg = [](int64_t owner, const Answer<std::string>& typed) {
    if (typed.value.empty()) return void(Notice(kNoMessage));
    EventManager()->SetGameEvent(REQUEST_LeaveMsg, owner, typed.value);
};
const CCallBack Callbacks::OnStallBuy = [](int64_t item, int64_t owner, int money, int price) {
    EventManager()->SetGameEvent(REQUEST_BuyStallItem, item, owner, money, price);
};
const CCallBack Callbacks::OnMoveToStallPlace = [] {
    CQuestObj::Quest_FlyTo({.scene = 2, .tile = {28, 90}, .quest = 0});
};
const CCallBack Callbacks::OnAuction = [] { OpenAuction(); };
