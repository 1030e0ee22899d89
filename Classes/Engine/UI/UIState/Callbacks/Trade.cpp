// Answers about trades, stalls, consignments and the auction.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnActive_ConsignGird = NOT_YET_CALL(OnActive_ConsignGird);
const CCallBack Callbacks::OnConsignItem = NOT_YET_CALL(OnConsignItem);
const CCallBack Callbacks::OnBuyConsign = NOT_YET_CALL(OnBuyConsign);
const CCallBack Callbacks::OnAcceptDeal = NOT_YET_CALL(OnAcceptDeal);
const CCallBack Callbacks::OnRefuseDeal = NOT_YET_CALL(OnRefuseDeal);
const CCallBack Callbacks::OnInputDealCoin = NOT_YET_CALL(OnInputDealCoin);
const CCallBack Callbacks::OnInputDealGold = NOT_YET_CALL(OnInputDealGold);
const CCallBack Callbacks::OnAuctionNotice = NOT_YET_CALL(OnAuctionNotice);
const CCallBack Callbacks::OnStallByCoin = NOT_YET_CALL(OnStallByCoin);
const CCallBack Callbacks::OnSendStallAdvert = NOT_YET_CALL(OnSendStallAdvert);
const CCallBack Callbacks::OnSendStallLeaveMsg = NOT_YET_CALL(OnSendStallLeaveMsg);
const CCallBack Callbacks::OnStallBuy = NOT_YET_CALL(OnStallBuy);
const CCallBack Callbacks::OnMoveToStallPlace = NOT_YET_CALL(OnMoveToStallPlace);
const CCallBack Callbacks::OnAuction = NOT_YET_CALL(OnAuction);
