// What using an item leads to, where it isn't simply used up.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnDigChuTou = [] NOT_YET_GIVES(OnDigChuTou, 0)
;
const CCallBack Callbacks::OnUseExpCardNPCTalk = [] NOT_YET_GIVES(OnUseExpCardNPCTalk, 0)
;
const CCallBack Callbacks::OnUseExpCardStartEscortBelle = [] NOT_YET_GIVES(OnUseExpCardStartEscortBelle, 0)
;
const CCallBack Callbacks::OnOpenRide = [] NOT_YET_GIVES(OnOpenRide, 0)
;
const CCallBack Callbacks::OnOpenComposeSoulStone = [] NOT_YET_GIVES(OnOpenComposeSoulStone, 0)
;
const CCallBack Callbacks::OnUseMagicWeapon = [] NOT_YET_GIVES(OnUseMagicWeapon, 0)
;
const CCallBack Callbacks::OnSpecialItemChangeName = [] NOT_YET_GIVES(OnSpecialItemChangeName, 0)
;
const CCallBack Callbacks::OnSpecialItemLanRen = [] NOT_YET_GIVES(OnSpecialItemLanRen, 0)
;
const CCallBack Callbacks::OnSpecialItemStrongCard = [] NOT_YET_GIVES(OnSpecialItemStrongCard, 0)
;
const CCallBack Callbacks::OnSpecialItemRideUpgrade = [] NOT_YET_GIVES(OnSpecialItemRideUpgrade, 0)
;
const CCallBack Callbacks::OnSpecialItemBanLanShi = [] NOT_YET_GIVES(OnSpecialItemBanLanShi, 0)
;
const CCallBack Callbacks::OnSpecialItemMoJingShi = [] NOT_YET_GIVES(OnSpecialItemMoJingShi, 0)
;
const CCallBack Callbacks::OnSpecialItemLingZhu = [] NOT_YET_GIVES(OnSpecialItemLingZhu, 0)
;
const CCallBack Callbacks::OnSpecialItemStrongMaterial = [] NOT_YET_GIVES(OnSpecialItemStrongMaterial, 0)
;
const CCallBack Callbacks::OnSpecialItemIdentifyMaterial = [] NOT_YET_GIVES(OnSpecialItemIdentifyMaterial, 0)
;
const CCallBack Callbacks::OnSpecialItemComposeEquip = [] NOT_YET_GIVES(OnSpecialItemComposeEquip, 0)
;
const CCallBack Callbacks::OnSpecialItemPatch = [] NOT_YET_GIVES(OnSpecialItemPatch, 0)
;
const CCallBack Callbacks::OnSpecialItemComposeWing = [] NOT_YET_GIVES(OnSpecialItemComposeWing, 0)
;
const CCallBack Callbacks::OnSpecialItemAttrMove = [] NOT_YET_GIVES(OnSpecialItemAttrMove, 0)
;
const CCallBack Callbacks::OnSpecialItemAttrClear = [] NOT_YET_GIVES(OnSpecialItemAttrClear, 0)
;
const CCallBack Callbacks::OnSpecialItemEuqipUpgrade = [] NOT_YET_GIVES(OnSpecialItemEuqipUpgrade, 0)
;
const CCallBack Callbacks::OnSpecialItemTrackCard = [] NOT_YET_GIVES(OnSpecialItemTrackCard, 0)
;
const CCallBack Callbacks::OnSpecialItemJingYanDan = [] NOT_YET_GIVES(OnSpecialItemJingYanDan, 0)
;
const CCallBack Callbacks::OnSpecialItemGuildCallCard = [] NOT_YET_GIVES(OnSpecialItemGuildCallCard, 0)
;
const CCallBack Callbacks::OnSpecialItemGuildCreate = [] NOT_YET_GIVES(OnSpecialItemGuildCreate, 0)
;
const CCallBack Callbacks::OnSpecialItemGuildAttack = [] NOT_YET_GIVES(OnSpecialItemGuildAttack, 0)
;
const CCallBack Callbacks::OnSpecialItemHero = [] NOT_YET_GIVES(OnSpecialItemHero, 0)
;
const CCallBack Callbacks::OnSpecialItemGolEgg = [] NOT_YET_GIVES(OnSpecialItemGolEgg, 0)
;
const CCallBack Callbacks::OnSpecialItemNeedInGot = [] NOT_YET_GIVES(OnSpecialItemNeedInGot, 0)
;
const CCallBack Callbacks::OnSpecialItemUseItem = [] NOT_YET_GIVES(OnSpecialItemUseItem, 0)
;
const CCallBack Callbacks::OnSpecialItemTreasureBox = [] NOT_YET_GIVES(OnSpecialItemTreasureBox, 0)
;
const CCallBack Callbacks::OnSpecialItemMagicWeapon = [] NOT_YET_GIVES(OnSpecialItemMagicWeapon, 0)
;
