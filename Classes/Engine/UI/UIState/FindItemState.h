// Lists all who stand around a place, to choose from.
#pragma once

class CFindItemState {
public:
    void OnClickSelect(); // opens the list
    int m_nFocusObjID = 0;
};
CFindItemState* FindItemState();
