#include "EquipSelectState.h"

#include "NotYet.h"

void PickItem(const ItemChoice&, std::function<void(int64_t id)>) NOT_YET(PickItem)
