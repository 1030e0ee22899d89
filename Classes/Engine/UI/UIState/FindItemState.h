// Lists all who stand around a place, to choose from.
#pragma once
#include "Engine/UI/UIStates.h"

class CFindItemState {
public:
    void OnClickSelect(); // opens the list
    int m_nFocusObjID = 0;
};
