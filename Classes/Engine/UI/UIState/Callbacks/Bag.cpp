// Answers about what lies in the bag and what he wears.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnGiveUpItem = NOT_YET_CALL(OnGiveUpItem);
const CCallBack Callbacks::OnActive_BagGird = NOT_YET_CALL(OnActive_BagGird);
const CCallBack Callbacks::OnSellItem = NOT_YET_CALL(OnSellItem);
const CCallBack Callbacks::OnSplitItem = NOT_YET_CALL(OnSplitItem);
const CCallBack Callbacks::OnZhengLiBeiBao = NOT_YET_CALL(OnZhengLiBeiBao);
const CCallBack Callbacks::OnBagNotice = NOT_YET_CALL(OnBagNotice);
const CCallBack Callbacks::OnEquipOpNotice = NOT_YET_CALL(OnEquipOpNotice);
const CCallBack Callbacks::OnFixEquipNotice = NOT_YET_CALL(OnFixEquipNotice);
const CCallBack Callbacks::OnEquipInSure1 = NOT_YET_CALL(OnEquipInSure1);
const CCallBack Callbacks::OnEquipInSure10 = NOT_YET_CALL(OnEquipInSure10);
const CCallBack Callbacks::OnSellItemNotice = NOT_YET_CALL(OnSellItemNotice);
const CCallBack Callbacks::OnEquipDestroyNotice = NOT_YET_CALL(OnEquipDestroyNotice);
const CCallBack Callbacks::OnDeleteBead = NOT_YET_CALL(OnDeleteBead);
const CCallBack Callbacks::OnUseBindIngot = NOT_YET_CALL(OnUseBindIngot);
const CCallBack Callbacks::OnUseBindMaterial = NOT_YET_CALL(OnUseBindMaterial);
const CCallBack Callbacks::OnRemoveBind = NOT_YET_CALL(OnRemoveBind);
const CCallBack Callbacks::OnStoneCompose = NOT_YET_CALL(OnStoneCompose);
