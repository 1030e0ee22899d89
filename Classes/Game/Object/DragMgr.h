// The one icon that follows the finger: what is being dragged.
#pragma once

enum DRAG { DRAG_None = -1, DRAG_Item = 1, DRAG_Skill, DRAG_Buff, DRAG_Airplane };

class CDragMgr {
public:
    DRAG Kind() const; // none when nothing is dragged
    int64_t Id() const;
};
CDragMgr* DragMgr();
