// The icon that follows the finger. Windows take what is dropped on them, but none lets him take anything up yet.
#pragma once
#include "Stage/Picture.h"

enum DRAG_KIND : int { DRAG_None = -1, DRAG_Item = 1, DRAG_Skill = 2, DRAG_Buff = 3, DRAG_Plane = 4 };

class CDragMgr {
public:
    // The texts are the window's own, which reads them when he lets go. True when there is a picture.
    bool DragBegin(DRAG_KIND kind, int64_t id, std::array<std::string, 3> texts, stage::Vec at);
    void DragOn(stage::Vec at);
    void DragEnd();

    bool IsDragging() const { return m_bDragging; }
    DRAG_KIND GetKind() const { return m_Kind; }
    int64_t GetID() const { return m_nID; } // stays after the end
    const std::array<std::string, 3>& GetTexts() const { return m_Texts; }

private:
    bool m_bDragging = false;
    stage::Ref<stage::Picture> m_pIcon;
    DRAG_KIND m_Kind = DRAG_None;
    int64_t m_nID = -1;
    std::array<std::string, 3> m_Texts;
};

CDragMgr* DragMgr();
