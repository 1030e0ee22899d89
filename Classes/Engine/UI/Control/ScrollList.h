// Rows of one size in a scroll view. A row is built when it first comes into view; until then the list keeps what is
// set in it.
#pragma once
#include "Engine/UI/Control/ListItem.h"
#include "Engine/UI/Control/RowLine.h"
#include "Engine/UI/Control/ScrollView.h"

class CScrollList : public CScrollView {
public:
    static constexpr int kMostRows = 10'000;

    void SaveDefine(const CCtrlDef& def) override;
    void Create(CUIObject* parent, const CCtrlDef& def) override;

    CtrlSpot FindRow(std::string_view name) override;
    CtrlSpot RowAt(int index) override;
    void SetInRow(const CtrlSpot& spot, CTRL_ATTRIB attrib, const SParam& value) override;
    bool HasInRow(const CtrlSpot& spot, CTRL_ATTRIB attrib, std::string_view text) override;
    SParam GetInRow(const CtrlSpot& spot, CTRL_ATTRIB attrib) override;
    CUIObject* BuildRow(const CtrlSpot& spot) override;
    bool SetRows(size_t count, const Numbered& names) override;

    void OnAddItem(std::string_view name) override;
    void OnAddItemHead(std::string_view name) override;
    void OnRemoveAllItem(std::monostate) override;
    int OnGetListNum() override { return Rows(); }
    void OnSetOffSetY(float y) override { m_pView->ScrollTo({m_pView->GetContentOffset().x, y}); } // not past the rows
    void OnScrollBy(stage::Vec durationAndCount) override;

    stage::Size GetContentSize() const override;
    void OnViewScrolled() override;
    bool IsEmpty() const override { return m_Rows.empty(); }
    void DrawRows(stage::Painter& painter) const; // those in view; all others cost nothing

protected:
    int Rows() const { return int(m_Rows.size()); }
    virtual CRowLine Line() const;

private:
    // What was set in a part of a row that isn't built yet. Nothing in it may go before it is used.
    struct DataNode {
        DataNode(int part, CTRL_ATTRIB attrib, const SParam& value);
        template <class T> void Hold();
        template <class T> void Copy();

        int part;
        CTRL_ATTRIB attrib;
        SParam value;
        stage::Ref<stage::Shared> held;
        std::shared_ptr<const void> copied;
    };
    struct DataItem {
        std::string name;
        size_t model; // the template
        stage::Ref<CListItem> control;
        std::vector<DataNode> changes;
    };

    bool HasRoom(size_t rows);
    CRange Seen(int behind) const;
    DataItem* ItemOf(const CtrlSpot& spot);
    CListItem* GetItemNode(int index);
    void Place(int index);
    static void Drop(DataItem& item);

    std::vector<stage::Ref<CCtrlDef>> m_Templates;
    std::deque<DataItem> m_Rows;
    std::map<std::string, int, std::less<>> m_Numbers; // of the first row of each name
    int m_nFirst = kMostRows; // the number of the first row: others keep theirs when one is put before them
    bool m_bToldFull = false;
    stage::Ref<stage::Node> m_pLayer;
};
