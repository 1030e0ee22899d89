#include "Stage/Frame.h"

#include "Stage/Inside.h"
#include "Stage/Log.h"
#include "Stage/Properties.h"

namespace stage {

namespace {

// What a sheet's file says. Kept until memory is low, since its frames come and go every second.
struct Sheet {
    struct Part {
        std::string name;
        Box place;
        Vec offset;
        Size whole;
    };
    std::string picture;
    std::vector<Part> parts;
};

std::map<std::string, Sheet>& sheets()
{
    static auto& all = *new std::map<std::string, Sheet>;
    return all;
}

Ref<FrameStore>& store()
{
    static auto& one = *new Ref<FrameStore>;
    return one;
}

// The picture lies beside its sheet, and has its name unless the sheet says otherwise.
std::string pictureOf(const std::string& sheet, const Properties& file)
{
    const auto metadata = file.dict("metadata");
    const std::string name = metadata ? metadata->text("textureFileName") : "";
    if (name.empty()) return sheet.substr(0, sheet.rfind('.')) + ".png";
    return sheet.substr(0, sheet.rfind('/') + 1) + name;
}

const Sheet* parse(const std::string& name)
{
    if (const auto known = sheets().find(name); known != sheets().end()) return &known->second;
    const auto file = Properties::file(name);
    if (!file) return nullptr;
    Sheet sheet{pictureOf(name, *file), {}};
    const auto frames = file->dict("frames");
    for (const auto& key : frames ? frames->keys() : std::vector<std::string>()) {
        const auto frame = frames->dict(key);
        if (!frame) continue;
        const auto number = [&frame](const char* name) { return float(frame->real(name)); };
        const Size size{number("width"), number("height")}, whole{number("originalWidth"), number("originalHeight")};
        sheet.parts.push_back({key,
                               {number("x"), number("y"), size.w, size.h},
                               {number("offsetX"), number("offsetY")},
                               whole.w > 0 && whole.h > 0 ? whole : size});
    }
    return &(sheets()[name] = std::move(sheet));
}

} // namespace

void Inside::dropSheets() { sheets().clear(); }

Frame::Frame(Ref<Texture> texture, Box place) : texture(std::move(texture)), place(place), whole{place.w, place.h} {}

void FrameStore::install(Ref<FrameStore> own)
{
    if (store()) return Log::error("the frame store is in use already");
    store() = std::move(own);
}

FrameStore& FrameStore::get()
{
    if (!store()) store() = Ref<FrameStore>::make();
    return *store();
}

bool FrameStore::load(const std::string& name)
{
    if (loaded.contains(name)) return true;
    const Sheet* sheet = parse(name);
    const auto texture = sheet ? TextureStore::get().add(sheet->picture) : nullptr;
    if (!texture) return false;
    loaded.insert(name);
    for (const auto& part : sheet->parts) {
        const auto frame = Ref<Frame>::make(texture, part.place);
        frame->offset = part.offset;
        frame->whole = part.whole;
        add(name, part.name, frame);
    }
    return true;
}

Ref<Frame> FrameStore::find(const std::string& name)
{
    const auto found = frames.find(name);
    return found == frames.end() ? nullptr : found->second;
}

void FrameStore::add(const std::string& sheet, const std::string& name, Ref<Frame> frame)
{
    frame->sheet_ = std::hash<std::string>()(sheet);
    frames.emplace(name, std::move(frame));
}

void FrameStore::drop(const std::string& sheet)
{
    loaded.erase(sheet);
    std::erase_if(frames, [number = std::hash<std::string>()(sheet)](const auto& entry) {
        return entry.second->sheet_ == number;
    });
}

void FrameStore::dropUnused()
{
    if (std::erase_if(frames, [](const auto& entry) { return entry.second.alone(); }) > 0) loaded.clear();
}

} // namespace stage
