// Answers about what lies in the bag and what he wears.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnGiveUpItem = [] NOT_YET_GIVES(OnGiveUpItem, 0)
;
const CCallBack Callbacks::OnActive_BagGird = [] NOT_YET_GIVES(OnActive_BagGird, 0)
;
const CCallBack Callbacks::OnSellItem = [] NOT_YET_GIVES(OnSellItem, 0)
;
const CCallBack Callbacks::OnSplitItem = [] NOT_YET_GIVES(OnSplitItem, 0)
;
const CCallBack Callbacks::OnZhengLiBeiBao = [] NOT_YET_GIVES(OnZhengLiBeiBao, 0)
;
const CCallBack Callbacks::OnBagNotice = [] NOT_YET_GIVES(OnBagNotice, 0)
;
const CCallBack Callbacks::OnEquipOpNotice = [] NOT_YET_GIVES(OnEquipOpNotice, 0)
;
const CCallBack Callbacks::OnFixEquipNotice = [] NOT_YET_GIVES(OnFixEquipNotice, 0)
;
const CCallBack Callbacks::OnEquipInSure1 = [] NOT_YET_GIVES(OnEquipInSure1, 0)
;
const CCallBack Callbacks::OnEquipInSure10 = [] NOT_YET_GIVES(OnEquipInSure10, 0)
;
const CCallBack Callbacks::OnSellItemNotice = [] NOT_YET_GIVES(OnSellItemNotice, 0)
;
const CCallBack Callbacks::OnEquipDestroyNotice = [] NOT_YET_GIVES(OnEquipDestroyNotice, 0)
;
const CCallBack Callbacks::OnDeleteBead = [] NOT_YET_GIVES(OnDeleteBead, 0)
;
const CCallBack Callbacks::OnUseBindIngot = [] NOT_YET_GIVES(OnUseBindIngot, 0)
;
const CCallBack Callbacks::OnUseBindMaterial = [] NOT_YET_GIVES(OnUseBindMaterial, 0)
;
const CCallBack Callbacks::OnRemoveBind = [] NOT_YET_GIVES(OnRemoveBind, 0)
;
const CCallBack Callbacks::OnStoneCompose = [] NOT_YET_GIVES(OnStoneCompose, 0)
;
