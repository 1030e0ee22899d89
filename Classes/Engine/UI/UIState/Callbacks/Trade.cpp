// Answers about trades, stalls, consignments and the auction.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnActive_ConsignGird = [] NOT_YET_GIVES(OnActive_ConsignGird, 0)
;
const CCallBack Callbacks::OnConsignItem = [] NOT_YET_GIVES(OnConsignItem, 0)
;
const CCallBack Callbacks::OnBuyConsign = [] NOT_YET_GIVES(OnBuyConsign, 0)
;
const CCallBack Callbacks::OnAcceptDeal = [] NOT_YET_GIVES(OnAcceptDeal, 0)
;
const CCallBack Callbacks::OnRefuseDeal = [] NOT_YET_GIVES(OnRefuseDeal, 0)
;
const CCallBack Callbacks::OnInputDealCoin = [] NOT_YET_GIVES(OnInputDealCoin, 0)
;
const CCallBack Callbacks::OnInputDealGold = [] NOT_YET_GIVES(OnInputDealGold, 0)
;
const CCallBack Callbacks::OnAuctionNotice = [] NOT_YET_GIVES(OnAuctionNotice, 0)
;
const CCallBack Callbacks::OnStallByCoin = [] NOT_YET_GIVES(OnStallByCoin, 0)
;
const CCallBack Callbacks::OnSendStallAdvert = [] NOT_YET_GIVES(OnSendStallAdvert, 0)
;
const CCallBack Callbacks::OnSendStallLeaveMsg = [] NOT_YET_GIVES(OnSendStallLeaveMsg, 0)
;
const CCallBack Callbacks::OnStallBuy = [] NOT_YET_GIVES(OnStallBuy, 0)
;
const CCallBack Callbacks::OnMoveToStallPlace = [] NOT_YET_GIVES(OnMoveToStallPlace, 0)
;
const CCallBack Callbacks::OnAuction = [] NOT_YET_GIVES(OnAuction, 0)
;
