#include "Engine/UI/CtrlDef.h"

#include "Engine/Base/Text.h"
#include "Engine/Base/Xml.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

#include <rapidxml/rapidxml.hpp>

using stage::Ref;
using stage::Log::error;
using stage::Log::line;

namespace {

using Element = rapidxml::xml_node<>;

constexpr int kMostLevels = 64;
constexpr int64_t kMostControls = 20'000;
constexpr float kFarthest = 1e6f; // points; nothing sensible lies beyond

std::string_view NameOf(const rapidxml::xml_base<>& part) { return {part.name(), part.name_size()}; }
std::string_view ValueOf(const rapidxml::xml_base<>& part) { return {part.value(), part.value_size()}; }

int KindOf(std::string_view element)
{
    static const std::unordered_map<std::string_view, int> kinds = {
#define CONTROL(element, kind, type) {element, kind},
#include "Engine/UI/ControlList.inl"
#undef CONTROL
    };
    const auto found = kinds.find(element);
    return found != kinds.end() && !element.empty() ? found->second : -1;
}

// A text that is read as XML, and where something stands in it.
struct CDocument {
    explicit CDocument(const std::string& path) : CDocument(path, stage::Files::read(path)) {}
    CDocument(const std::string& path, const stage::Bytes& bytes)
        : text(Ref<CLayoutText>::make()),
          isInstalled(stage::Files::full(path).starts_with(stage::Files::root()))
    {
        text->path = path;
        text->text = GBKToUtf8(bytes, Coding::GBK);
        if (text->text.empty()) return;
        if (XmlLevels(text->text) > kMostLevels) {
            error("%s: elements lie in each other more than %d deep", path.c_str(), kMostLevels);
            return;
        }
        try {
            document.parse<0>(text->text.data());
            root = document.first_node();
        } catch (const rapidxml::parse_error& fault) {
            error("%s:%d: %s", path.c_str(), LineOf(fault.where<char>()), fault.what());
        }
    }

    int LineOf(const char* place) const // parsing has written into the text, so it is read once more
    {
        const std::string whole = GBKToUtf8(stage::Files::read(text->path), Coding::GBK);
        const size_t offset = std::min<size_t>(place - text->text.data(), whole.size());
        return 1 + int(std::count(whole.begin(), whole.begin() + offset, '\n'));
    }
    void Complain(const char* what, std::string_view name) const
    {
        error("%s:%d: %s \"%.*s\"", text->path.c_str(), LineOf(name.data()), what, int(name.size()), name.data());
    }

    Ref<CLayoutText> text;
    const bool isInstalled;
    rapidxml::xml_document<> document;
    Element* root = nullptr;
};

void Take(std::string_view& member, std::string_view, std::string_view text, const CDocument&) { member = text; }
void Take(bool& member, bool, std::string_view text, const CDocument&) { member = text == "true"; }
void Take(int& member, int, std::string_view text, const CDocument&) { member = ToInt(text); }
void Take(uint8_t& member, uint8_t, std::string_view text, const CDocument&) { member = uint8_t(ToInt(text)); }
void Take(float& member, float usual, std::string_view text, const CDocument& document)
{
    const float value = ToFloat(text);
    member = std::abs(value) < kFarthest ? value : usual;
    if (!(std::abs(value) < kFarthest)) document.Complain("no place or size:", text);
}

void TakeAttribute(CAttribute& attribute, std::string_view key, std::string_view text, const CDocument& document)
{
    using Taker = void (*)(CAttribute&, std::string_view, const CDocument&);
    static const std::unordered_map<std::string_view, Taker> takers = {
#define KEY(key, member, kind, value)                                                                                  \
    {key, [](CAttribute& a, std::string_view text, const CDocument& d) { Take(a.member, value, text, d); }},
#include "Engine/UI/LayoutKeyList.inl"
#undef KEY
    };
    const auto taker = takers.find(key);
    if (taker != takers.end()) taker->second(attribute, text, document);
    if (key == "piclight") attribute.nohighlight = false;
}

void TakeFont(CFont& font, std::string_view key, std::string_view text, const CDocument& document)
{
    const auto defined = CUITypeDefineMgr::sharedUITypeDefineMgr()->GetDefineValue(text, document.isInstalled);
    const auto value = defined.empty() ? text : defined;
    if (key == "FontName")
        font.name = value;
    else if (key == "FontColor")
        font.color = ToInt(value);
    else if (key == "FontSize")
        font.size = uint8_t(ToInt(value));
    else if (key == "FontStyle")
        font.style = text == "ATLAS" ? CFont::ATLAS : text == "BM" ? CFont::BM : CFont::TTF;
    else if (key == "strokesize")
        font.strokeSize = ToFloat(text);
    else if (key == "strokecolor")
        font.strokeColor = ToInt(text);
    else
        line(" invalid font key \n");
}

// Turns the elements of one file into definitions.
class CReader {
public:
    explicit CReader(const CDocument& document) : m_Document(document) {}

    Ref<CCtrlDef> Read(const Element& element)
    {
        auto def = Ref<CCtrlDef>::make();
        m_Open.push_back(def.get());
        def->text = m_Document.text;
        const bool known = Begin(*def, element);
        if (known) ReadChildren(*def, element);
        m_Open.pop_back();
        return known && Count(*def) ? def : nullptr;
    }

private:
    // The element's name and what it takes over from a template or from a control before it.
    bool Begin(CCtrlDef& def, const Element& element)
    {
        def.kind = KindOf(NameOf(element));
        if (def.kind < 0) {
            const CCtrlDef* model = Template(NameOf(element));
            if (!model) {
                m_Document.Complain("unknown element", NameOf(element));
                return false;
            }
            Inherit(def, *model);
        }
        for (auto* word = element.first_attribute(); word; word = word->next_attribute()) {
            const auto name = NameOf(*word);
            if (name != "inherit" && name != "copyattr") continue;
            const CCtrlDef* model = FindModel(ValueOf(*word));
            const bool isAround = model && std::ranges::find(m_Open, model) != m_Open.end();
            if (!model || (isAround && name == "inherit")) { // it would hold itself
                m_Document.Complain("nothing to take over from", ValueOf(*word));
                continue;
            }
            if (name == "inherit") {
                Inherit(def, *model);
            } else {
                def.attribute = model->attribute;
                def.font = model->font;
            }
            break;
        }
        return true;
    }

    void Inherit(CCtrlDef& def, const CCtrlDef& model)
    {
        def.kind = model.kind;
        def.attribute = model.attribute;
        def.font = model.font;
        def.children = model.children;
        m_bDerived = true;
    }

    void ReadChildren(CCtrlDef& def, const Element& element)
    {
        const bool derived = std::exchange(m_bDerived, false);
        for (auto* part = element.first_node(); part; part = part->next_sibling()) {
            if (part->type() != rapidxml::node_element) continue;
            const auto name = NameOf(*part);
            if (name == "Attribute") {
                for (auto* word = part->first_attribute(); word; word = word->next_attribute())
                    TakeAttribute(def.attribute, NameOf(*word), ValueOf(*word), m_Document);
            } else if (name == "Font") {
                for (auto* word = part->first_attribute(); word; word = word->next_attribute())
                    TakeFont(def.font, NameOf(*word), ValueOf(*word), m_Document);
            } else if (derived) {
                m_Document.Complain("a template takes no further children:", name);
            } else if (auto child = Read(*part)) {
                def.children.push_back(std::move(child));
            }
        }
    }

    // Templates within templates multiply fast, so the size is known before anything is built.
    bool Count(CCtrlDef& def)
    {
        for (const auto& child : def.children) {
            def.controls = std::min(def.controls + child->controls, kMostControls + 1);
            def.levels = std::max(def.levels, child->levels + 1);
        }
        if (def.controls <= kMostControls && def.levels <= kMostLevels) return true;
        m_Document.Complain("too many controls in", def.id());
        return false;
    }

    // The latest of the name, else the template; what is still being read has no part in its own elements yet.
    const CCtrlDef* FindModel(std::string_view name) const
    {
        for (const CCtrlDef* open : m_Open | std::views::reverse)
            if (const CCtrlDef* found = Find(*open, name)) return found;
        return Template(name);
    }

    const CCtrlDef* Template(std::string_view name) const
    {
        return CDefCtrlMgr::sharedDefCtrlMgr()->GetCtrlDef(name, m_Document.isInstalled);
    }

    // The deepest and latest of the name.
    static const CCtrlDef* Find(const CCtrlDef& def, std::string_view name)
    {
        for (const auto& child : def.children | std::views::reverse)
            if (const CCtrlDef* found = Find(*child, name)) return found;
        return def.id() == name ? &def : nullptr;
    }

    const CDocument& m_Document;
    std::vector<const CCtrlDef*> m_Open;
    bool m_bDerived = false;
};

const Element* FirstElement(const Element& parent)
{
    auto* child = parent.first_node();
    while (child && child->type() != rapidxml::node_element) child = child->next_sibling();
    return child;
}

Ref<CCtrlDef> ReadLayout(const std::string& path, const stage::Bytes& bytes)
{
    const CDocument document(path, bytes);
    if (document.text->text.empty()) return nullptr;
    if (!document.root) {
        line("empty node root %s\n", path.c_str());
        return nullptr;
    }
    const Element* first = FirstElement(*document.root);
    if (!first) {
        line("empty child node %s \n", std::string(NameOf(*document.root)).c_str());
        return nullptr;
    }
    auto def = CReader(document).Read(*first);
    if (!def) line("parase error %s\n", std::string(NameOf(*first)).c_str());
    return def;
}

// Windows come and go with their layouts, whose files hardly ever change.
struct CKnownLayout {
    std::string path;
    stage::Bytes bytes;
    Ref<CCtrlDef> def;
};
constexpr size_t kKnownLayouts = 16;

std::vector<CKnownLayout>& KnownLayouts() // the one used last stands last
{
    static auto& known = *new std::vector<CKnownLayout>;
    return known;
}

// A newer version of the installed file still has all of its names, and takes its place.
void LoadBoth(const std::string& name, auto& named, const auto& load)
{
    const std::string installed = stage::Files::root() + name;
    if (stage::Files::full(name) != installed) load(name, named.updated);
    load(installed, named.installed);
    const auto isNewer = [&named](const auto& entry) { return named.updated.contains(entry.first); };
    if (std::ranges::all_of(named.installed, isNewer)) named.installed.clear();
}

void LoadTemplates(const std::string& path, auto& defs)
{
    line("==========================%s=======================", stage::Files::full(path).c_str());
    const CDocument document(path);
    if (!document.root) {
        line("empty node %s \n", path.c_str());
        return;
    }
    if (!FirstElement(*document.root)) {
        line("error xml node %s", std::string(NameOf(*document.root)).c_str());
        return;
    }
    for (auto* part = document.root->first_node("DefCtrl"); part; part = part->next_sibling("DefCtrl")) {
        const auto* id = part->first_attribute("id");
        if (!id) continue;
        const std::string name(ValueOf(*id));
        const Element* first = FirstElement(*part);
        if (!first) {
            line("error curNode %s ", name.c_str());
            return;
        }
        auto def = CReader(document).Read(*first);
        if (!def) {
            line("parase node %s error \n", name.c_str());
            return;
        }
        defs.emplace(name, std::move(def));
    }
    line("DefCtrl Load Success !!!");
}

void LoadValues(const std::string& path, auto& values)
{
    const CDocument document(path);
    if (!document.root) {
        line("empty node \n");
        return;
    }
    const auto text = [](const rapidxml::xml_attribute<>* word) { return word ? ValueOf(*word) : ""; };
    for (auto* group = document.root->first_node("Define"); group; group = group->next_sibling("Define"))
        for (auto* value = group->first_node("Variable"); value; value = value->next_sibling("Variable"))
            values.emplace(text(value->first_attribute("id")), text(value->first_attribute("value")));
    line("CUITypeDefineMgr Load Success !!!");
}

} // namespace

Ref<CCtrlDef> CCtrlDef::Load(const std::string& path)
{
    stage::Bytes bytes = stage::Files::read(path);
    auto& known = KnownLayouts();
    const auto before = std::ranges::find(known, path, &CKnownLayout::path);
    if (before != known.end()) {
        std::rotate(before, before + 1, known.end());
        if (known.back().bytes == bytes) return known.back().def;
        known.pop_back();
    }
    const auto def = ReadLayout(path, bytes);
    if (!def) return nullptr;
    if (known.size() == kKnownLayouts) known.erase(known.begin());
    known.push_back({path, std::move(bytes), def});
    return def;
}

CDefCtrlMgr* CDefCtrlMgr::sharedDefCtrlMgr()
{
    static auto& one = *new CDefCtrlMgr;
    return &one;
}

void CDefCtrlMgr::Load()
{
    LoadBoth("UI/DefCtrl.xml", m_Defs, [](const std::string& path, auto& defs) { LoadTemplates(path, defs); });
}

void CDefCtrlMgr::ReLoad()
{
    KnownLayouts().clear(); // they were made of the old ones
    m_Kept.push_back(std::exchange(m_Defs, {}));
    Load();
}

const CCtrlDef* CDefCtrlMgr::GetCtrlDef(std::string_view name, bool isInstalled) const
{
    const auto* found = m_Defs.Find(name, isInstalled);
    return found ? found->get() : nullptr;
}

CUITypeDefineMgr* CUITypeDefineMgr::sharedUITypeDefineMgr()
{
    static auto& one = *new CUITypeDefineMgr;
    return &one;
}

void CUITypeDefineMgr::Load()
{
    LoadBoth("UI/TypeDefine.xml", m_Values, [](const std::string& path, auto& values) { LoadValues(path, values); });
}

void CUITypeDefineMgr::ReLoad()
{
    KnownLayouts().clear();
    m_Kept.push_back(std::exchange(m_Values, {}));
    Load();
}

std::string_view CUITypeDefineMgr::GetDefineValue(std::string_view name, bool isInstalled) const
{
    const std::string* found = m_Values.Find(name, isInstalled);
    return found ? std::string_view(*found) : "";
}

CCtrlDefMgr* CtrlDefMgr()
{
    static auto& one = *new CCtrlDefMgr;
    return &one;
}

void CCtrlDefMgr::AddCtrlDef(int id, const Ref<CCtrlDef>& def)
{
    if (!def) return line("invalid CCtrlDef add id:%d ", id);
    if (!m_mapDef.emplace(id, def).second) line("dumplicate Ctrldef id:%d", id);
}

const CCtrlDef* CCtrlDefMgr::GetCtrlDefByID(int id) const
{
    const auto found = m_mapDef.find(id);
    return found == m_mapDef.end() ? nullptr : found->second.get();
}

void CCtrlDefMgr::DeleteCtrlDef(int id)
{
    if (m_mapDef.erase(id)) line("Release Ctrldef id:%d", id);
}

stage::Tint TintOf(int colour)
{
    constexpr int kWhiteAsHex = 16777215; // the one colour that layouts write the other way
    if (colour == kWhiteAsHex) return {};
    return {uint8_t(colour / 1'000'000), uint8_t(colour % 1'000'000 / 1000), uint8_t(colour % 1000)};
}

stage::Tint TintOfHex(int colour) { return {uint8_t(colour >> 16), uint8_t(colour >> 8), uint8_t(colour)}; }
