#include "Stage/Frame.h"

#include "Stage/Inside.h"
#include "Stage/Log.h"
#include "Stage/Number.h"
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

std::vector<float> numbersIn(const std::string& text)
{
    std::vector<float> numbers;
    for (size_t at = 0; (at = text.find_first_of("-.0123456789", at)) != text.npos; at = text.find_first_of(",}", at))
        if (float number = 0; readNumber(std::string_view(text).substr(at), number) == std::errc())
            numbers.push_back(number);
    return numbers;
}

Sheet::Part partOfNumbers(const Properties& frame)
{
    const auto number = [&frame](const char* key) { return float(frame.real(key)); };
    return {{},
            {number("x"), number("y"), number("width"), number("height")},
            {number("offsetX"), number("offsetY")},
            {std::abs(number("originalWidth")), std::abs(number("originalHeight"))}};
}

// Other tools write a place as one text, "{{872,0},{38,74}}". Each has its own keys: words in them tell what lies in
// the picture from what lay on the canvas before it was trimmed.
Sheet::Part partOfTexts(const Properties& frame, const std::string& sheet)
{
    Sheet::Part part;
    for (const std::string& key : frame.keys()) {
        const auto numbers = numbersIn(frame.text(key));
        const bool ofCanvas = speaksOf(key, {"source", "original"});
        if (numbers.size() == 4 && !ofCanvas) part.place = {numbers[0], numbers[1], numbers[2], numbers[3]};
        if (numbers.size() == 2 && ofCanvas) part.whole = {numbers[0], numbers[1]};
        if (numbers.size() == 2 && speaksOf(key, {"offset"})) part.offset = {numbers[0], numbers[1]};
        if (numbers.size() == 1 && numbers[0] != 0 && speaksOf(key, {"rotat", "turn"}))
            Log::once("%s: frames that lie on their side are shown so", sheet.c_str());
    }
    return part;
}

const Sheet* parse(const std::string& name)
{
    if (const auto known = sheets().find(name); known != sheets().end()) return &known->second;
    const auto file = Properties::file(name);
    if (!file) return nullptr;
    const auto metadata = file->dict("metadata"), frames = file->dict("frames");
    Sheet sheet{pictureOf(name, metadata ? metadata->text("textureFileName") : ""), {}};
    for (const auto& key : frames ? frames->keys() : std::vector<std::string>()) {
        const auto frame = frames->dict(key);
        if (!frame) continue;
        Sheet::Part part = frame->text("width").empty() ? partOfTexts(*frame, name) : partOfNumbers(*frame);
        part.name = key;
        if (part.whole.w <= 0 || part.whole.h <= 0) part.whole = {part.place.w, part.place.h};
        sheet.parts.push_back(std::move(part));
    }
    if (std::ranges::all_of(sheet.parts, [](const auto& part) { return part.place.w <= 0; }))
        Log::once("%s: no frame with a place in the picture", name.c_str());
    return &(sheets()[name] = std::move(sheet));
}

} // namespace

void Inside::dropSheets() { sheets().clear(); }

Frame::Frame(Ref<Texture> picture, Box place) : texture(std::move(picture)), place(place), whole{place.w, place.h}
{
    if (texture) texture->cut();
}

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

void FrameStore::drop(const Texture& picture)
{
    if (std::erase_if(frames, [&](const auto& entry) { return entry.second->texture == &picture; }) > 0) loaded.clear();
}

void FrameStore::dropUnused()
{
    if (std::erase_if(frames, [](const auto& entry) { return entry.second.alone(); }) > 0) loaded.clear();
}

} // namespace stage
