// What using an item leads to, where it isn't simply used up.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnDigChuTou = NOT_YET_CALL(OnDigChuTou);
const CCallBack Callbacks::OnUseExpCardNPCTalk = NOT_YET_CALL(OnUseExpCardNPCTalk);
const CCallBack Callbacks::OnUseExpCardStartEscortBelle = NOT_YET_CALL(OnUseExpCardStartEscortBelle);
const CCallBack Callbacks::OnOpenRide = NOT_YET_CALL(OnOpenRide);
const CCallBack Callbacks::OnOpenComposeSoulStone = NOT_YET_CALL(OnOpenComposeSoulStone);
const CCallBack Callbacks::OnUseMagicWeapon = NOT_YET_CALL(OnUseMagicWeapon);
const CCallBack Callbacks::OnSpecialItemChangeName = NOT_YET_CALL(OnSpecialItemChangeName);
const CCallBack Callbacks::OnSpecialItemLanRen = NOT_YET_CALL(OnSpecialItemLanRen);
const CCallBack Callbacks::OnSpecialItemStrongCard = NOT_YET_CALL(OnSpecialItemStrongCard);
const CCallBack Callbacks::OnSpecialItemRideUpgrade = NOT_YET_CALL(OnSpecialItemRideUpgrade);
const CCallBack Callbacks::OnSpecialItemBanLanShi = NOT_YET_CALL(OnSpecialItemBanLanShi);
const CCallBack Callbacks::OnSpecialItemMoJingShi = NOT_YET_CALL(OnSpecialItemMoJingShi);
const CCallBack Callbacks::OnSpecialItemLingZhu = NOT_YET_CALL(OnSpecialItemLingZhu);
const CCallBack Callbacks::OnSpecialItemStrongMaterial = NOT_YET_CALL(OnSpecialItemStrongMaterial);
const CCallBack Callbacks::OnSpecialItemIdentifyMaterial = NOT_YET_CALL(OnSpecialItemIdentifyMaterial);
const CCallBack Callbacks::OnSpecialItemComposeEquip = NOT_YET_CALL(OnSpecialItemComposeEquip);
const CCallBack Callbacks::OnSpecialItemPatch = NOT_YET_CALL(OnSpecialItemPatch);
const CCallBack Callbacks::OnSpecialItemComposeWing = NOT_YET_CALL(OnSpecialItemComposeWing);
const CCallBack Callbacks::OnSpecialItemAttrMove = NOT_YET_CALL(OnSpecialItemAttrMove);
const CCallBack Callbacks::OnSpecialItemAttrClear = NOT_YET_CALL(OnSpecialItemAttrClear);
const CCallBack Callbacks::OnSpecialItemEuqipUpgrade = NOT_YET_CALL(OnSpecialItemEuqipUpgrade);
const CCallBack Callbacks::OnSpecialItemTrackCard = NOT_YET_CALL(OnSpecialItemTrackCard);
const CCallBack Callbacks::OnSpecialItemJingYanDan = NOT_YET_CALL(OnSpecialItemJingYanDan);
const CCallBack Callbacks::OnSpecialItemGuildCallCard = NOT_YET_CALL(OnSpecialItemGuildCallCard);
const CCallBack Callbacks::OnSpecialItemGuildCreate = NOT_YET_CALL(OnSpecialItemGuildCreate);
const CCallBack Callbacks::OnSpecialItemGuildAttack = NOT_YET_CALL(OnSpecialItemGuildAttack);
const CCallBack Callbacks::OnSpecialItemHero = NOT_YET_CALL(OnSpecialItemHero);
const CCallBack Callbacks::OnSpecialItemGolEgg = NOT_YET_CALL(OnSpecialItemGolEgg);
const CCallBack Callbacks::OnSpecialItemNeedInGot = NOT_YET_CALL(OnSpecialItemNeedInGot);
const CCallBack Callbacks::OnSpecialItemUseItem = NOT_YET_CALL(OnSpecialItemUseItem);
const CCallBack Callbacks::OnSpecialItemTreasureBox = NOT_YET_CALL(OnSpecialItemTreasureBox);
const CCallBack Callbacks::OnSpecialItemMagicWeapon = NOT_YET_CALL(OnSpecialItemMagicWeapon);
