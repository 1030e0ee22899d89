// A long line of equal cells, of which only those in view exist. The window fills each one as it appears; or all of
// them at once, and then it is a list.
#pragma once
#include "Engine/UI/Control/ScrollList.h"

class CTableViewCell : public CListItem {};

// Windows measure its offset from the cells' end: 0 shows the last cell of a column.
class CTableViewCtrl : public CScrollList {
public:
    static constexpr int kMostCells = 10'000;

    void SaveDefine(const CCtrlDef& def) override;

    void OnSetOffSetX(float x) override;
    void OnSetOffSetY(float y) override;
    float OnGetOffSetY() override { return m_pView->GetContentOffset().y - End(); }
    void OnRemoveAllItem(std::monostate) override;
    void OnScrollToBottom(std::monostate) override;
    void OnSetTableViewNumberOfCells(int cells) override; // counts from the next reload or update on
    int OnGetTableViewNumberOfCells() override { return m_nWanted; }
    void OnSetTableViewRoladData(std::monostate) override;
    void OnSetTableViewUpdateData(std::monostate) override;
    void OnUpdateCellAtIndex(int index) override;
    std::string OnGetTableViewCellCtrlPrefix() override { return m_strPrefix; }
    CRange OnGetShowRange() override;

    stage::Size GetContentSize() const override { return Line().Whole(); }
    void OnViewScrolled() override;
    bool IsEmpty() const override { return Line().count == 0; }
    float GetSlack() const override;
    void SetEvent(const UIEventEx& event) override;
    void OnCloseAction() override { CUIObject::OnCloseAction(); } // it stays where it is

protected:
    void CreateBackground(const CAttribute& attribute) override;
    void Resize(stage::Size size) override;
    CRowLine Line() const override;

private:
    bool IsList() const { return Rows() > 0; } // else it has cells
    float End() const { return IsList() ? 0 : GetContentSize().h; }
    void CellAtIndex(int index);
    void moveCellOutOfSight(int index);
    void Fill(int index);
    void TakeCount();
    void FillHeld();

    stage::Ref<CCtrlDef> m_pTemplate;
    std::string m_strPrefix;
    std::map<int, stage::Ref<CUIObject>> m_Cells; // those in view
    std::set<int> m_Held;                         // a press on them goes on; renewed when it ends
    int m_nWanted = 0, m_nCells = 0;              // as the window said last; as they are laid out
    stage::Ref<stage::Node> m_pFrame;             // a background that grows with the table
    float m_fBorder = 0;
};
