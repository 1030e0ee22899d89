// Layouts as they are read from their files: what a control is to be, before it is one.
#pragma once
#include "Stage/Shared.h"
#include "Stage/Values.h"

class CUIObject;

// What the "Attribute" elements of a control say. Its texts lie in the text of the layout.
struct CAttribute {
    using Text = std::string_view;
    using Float = float;
    using Int = int;
    using Byte = uint8_t;
    using Bool = bool;
#define KEY(key, member, kind, value) kind member = value;
#include "Engine/UI/LayoutKeyList.inl"
#undef KEY
};

struct CFont {
    enum Style { TTF = 1, ATLAS, BM };
    std::string_view name;
    int color = 255255255; // decimal RRRGGGBBB
    Style style = TTF;
    uint8_t size = 14;
    float strokeSize = 0;
    int strokeColor = 0;
};

// The text of a layout's file, which its definitions point into.
struct CLayoutText : stage::Shared {
    std::string path, text;
};

// One control of a layout with all that belongs into it. Once read it never changes: controls, row templates and
// other layouts share it.
class CCtrlDef : public stage::Shared {
public:
    static stage::Ref<CCtrlDef> Load(const std::string& path); // null: the log says why

    std::string_view id() const { return attribute.id; }
    // Built on demand by what it lies in: rows and nodes of lists, items of down boxes, cells of tables.
    bool IsTemplate() const { return (kind >= kListItem && kind <= kDownBoxNode) || kind == kTableViewCell; }
    static constexpr int kListItem = 9, kDownBoxNode = 12, kTableViewCell = 39; // as in ControlList.inl

    int kind = -1;
    CAttribute attribute;
    CFont font;
    std::vector<stage::Ref<CCtrlDef>> children;
    stage::Ref<CLayoutText> text;
    int64_t controls = 1; // in it, itself included
    int levels = 1;
};

// What stands under a name in an installed file and in the one that an update has brought. That may be another
// client's, which means something else by the same name: a layout takes what belongs to it first.
template <class T> struct CNamed {
    using Names = std::map<std::string, T, std::less<>>;
    Names installed, updated;

    const T* Find(std::string_view name, bool isInstalled) const // null when there is none
    {
        for (const Names* names : {isInstalled ? &installed : &updated, isInstalled ? &updated : &installed})
            if (const auto found = names->find(name); found != names->end()) return &found->second;
        return nullptr;
    }
};

// The named templates of "UI/DefCtrl.xml".
class CDefCtrlMgr {
public:
    static CDefCtrlMgr* sharedDefCtrlMgr();
    void Load();
    void ReLoad();
    const CCtrlDef* GetCtrlDef(std::string_view name, bool isInstalled = false) const; // null when there is none
    stage::Ref<CUIObject>
    GetCtrl(std::string_view name) const; // a new control, for whoever shows it outside of windows

private:
    using Defs = CNamed<stage::Ref<CCtrlDef>>;
    Defs m_Defs;
    std::vector<Defs> m_Kept; // layouts that were read before point into these
};

// The named values of "UI/TypeDefine.xml".
class CUITypeDefineMgr {
public:
    static CUITypeDefineMgr* sharedUITypeDefineMgr();
    void Load();
    void ReLoad();
    std::string_view GetDefineValue(std::string_view name, bool isInstalled = false) const; // empty: there is none
    bool IsDefine(std::string_view name) const { return m_Values.Find(name, false); }

private:
    using Values = CNamed<std::string>;
    Values m_Values;
    std::vector<Values> m_Kept; // layouts that were read before point into these
};

// Definitions that are known by a number in the whole program.
class CCtrlDefMgr {
public:
    void AddCtrlDef(int id, const stage::Ref<CCtrlDef>& def); // the first of a number stays
    const CCtrlDef* GetCtrlDefByID(int id) const;             // null when there is none
    void DeleteCtrlDef(int id);

private:
    std::map<int, stage::Ref<CCtrlDef>> m_mapDef;
};
CCtrlDefMgr* CtrlDefMgr();

stage::Tint TintOf(int colour);    // decimal RRRGGGBBB, as layouts write it
stage::Tint TintOfHex(int colour); // 0xRRGGBB, as windows do
