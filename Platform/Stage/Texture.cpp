#include "Stage/Texture.h"

#include "Stage/Files.h"
#include "Stage/Frame.h"
#include "Stage/Host.h"
#include "Stage/Inside.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Stage/Names.h"
#include "Stage/Renderer.h"

#include <GLES2/gl2.h>

namespace stage {

namespace {

constexpr unsigned kOutOfSight = 400; // steps, ten seconds of the game: what has just gone may well come again
constexpr int64_t kMissedMs = 5000;
constexpr auto kRefillTime = std::chrono::milliseconds(10); // in one step
constexpr size_t kUploaded = 4 << 20;                       // bytes, likewise: a cheap phone takes half a step for them

int alive = 0;

Ref<TextureStore>& store()
{
    static auto& one = *new Ref<TextureStore>;
    return one;
}

} // namespace

int Inside::textures() { return alive; }

Texture::Texture()
{
    assert(Loop::onGameThread());
    ++alive;
}

Texture::~Texture()
{
    --alive;
    dropName();
}

bool Texture::onSurface() const { return surface_ != 0 && surface_ == Renderer::get().surface(); }

unsigned Texture::newName()
{
    dropName();
    surface_ = Renderer::get().surface();
    name_ = Names::make(NAME::Texture);
    glBindTexture(GL_TEXTURE_2D, name_);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return name_;
}

void Texture::dropName()
{
    if (onSurface()) Names::drop(NAME::Texture, name_);
    name_ = surface_ = 0;
}

unsigned Texture::name()
{
    if (!onSurface() && filled_ && !pixels_) comeBack();
    if (pixels_ && (fresh_ || !onSurface())) goUp();
    return onSurface() ? name_ : 0;
}

// A picture called "...@2x.png" has two pixels a point, to be fine on a phone.
void Texture::reserve(int w, int h)
{
    const float density = path_.ends_with("@2x.png") ? 2 : 1;
    size_ = {float(w) / density, float(h) / density};
}

void Texture::fill(Ref<Pixels> pixels)
{
    assert(Loop::onGameThread());
    if (!pixels || pixels->width <= 0 || pixels->height <= 0) return;
    if (pixels->rgba.size() < size_t(pixels->width) * pixels->height * (pixels->halved ? 2 : 4)) return;
    pixels->premultiply();
    if (size_ == Size()) reserve(pixels->width, pixels->height);
    blank_ = pixels->blank;
    pixels_ = std::move(pixels);
    filled_ = fresh_ = true;
}

// What comes all at once goes up over some steps. A canvas is drawn once, so it can't wait; nor can a picture that is
// too large for any step beside others, such as that of a loading window, which covers them.
void Texture::goUp()
{
    Renderer& renderer = Renderer::get();
    const size_t size = pixels_->rgba.size();
    const bool mayWait = size <= kUploaded && !renderer.target().framebuffer;
    if (mayWait && renderer.uploaded > 0 && renderer.uploaded + size > kUploaded) {
        renderer.waiting = true;
        return;
    }
    renderer.uploaded += size;
    fresh_ = false;
    onSurface() ? glBindTexture(GL_TEXTURE_2D, name_) : void(newName());
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    const unsigned format = pixels_->halved && !pixels_->hasAlpha ? GL_RGB : GL_RGBA;
    const unsigned type = !pixels_->halved    ? GL_UNSIGNED_BYTE
                          : pixels_->hasAlpha ? GL_UNSIGNED_SHORT_4_4_4_4
                                              : GL_UNSIGNED_SHORT_5_6_5;
    glTexImage2D(GL_TEXTURE_2D, 0, int(format), pixels_->width, pixels_->height, 0, format, type, pixels_->rgba.data());
    ++renderer.counted.uploads;
    if (!path_.empty()) pixels_ = nullptr;
}

// After the surface was lost. Reading takes its time, so only some pictures come back in each step.
void Texture::comeBack()
{
    Renderer& renderer = Renderer::get();
    renderer.waiting = true;
    if (cameBack_ == renderer.surface() || renderer.refilling > kRefillTime) return;
    cameBack_ = renderer.surface(); // a file that is gone is asked for once
    const auto start = std::chrono::steady_clock::now();
    TextureStore::get().refill(*this, file_.empty() ? Files::read(path_) : file_, path_);
    renderer.refilling += std::chrono::steady_clock::now() - start;
}

void TextureStore::install(Ref<TextureStore> own)
{
    if (store()) return Log::error("the texture store is in use already");
    store() = std::move(own);
}

TextureStore& TextureStore::get()
{
    if (!store()) store() = Ref<TextureStore>::make();
    return *store();
}

Ref<Texture> TextureStore::add(const std::string& path)
{
    if (const auto known = find(path)) return known;
    if (path.empty() || missing(path)) return nullptr;
    const Bytes file = Files::read(path);
    if (file.empty()) {
        if (missed(path)) Log::error("no picture %s", path.c_str());
        return nullptr;
    }
    const auto pixels = Ref<Pixels>::make();
    if (!pixels->decode(file, path)) return nullptr;
    const auto texture = keep(path, Ref<Texture>::make());
    texture->fill(pixels);
    return texture;
}

void TextureStore::refill(Texture& texture, const Bytes& file, const std::string& path)
{
    const auto pixels = Ref<Pixels>::make();
    if (pixels->decode(file, path)) texture.fill(pixels);
}

void TextureStore::supersede(const std::string& path)
{
    const auto texture = find(path);
    if (!texture || !texture->cut_) return;
    texture->file_ = Files::read(path);
    if (texture->file_.empty()) return; // it is the first one
    texture->filled_ = true;            // or will be, out of that
    drop(path);
    FrameStore::get().drop(*texture);
}

Ref<Texture> TextureStore::keep(const std::string& path, Ref<Texture> texture)
{
    texture->path_ = path;
    if (texture->onSurface() && !texture->fresh_) texture->pixels_ = nullptr;
    return textures[path] = texture;
}

Ref<Texture> TextureStore::find(const std::string& path)
{
    const auto found = textures.find(path);
    return found == textures.end() ? nullptr : found->second;
}

bool TextureStore::missed(const std::string& path) { return missed_.insert_or_assign(path, Host::nowMs()).second; }

bool TextureStore::missing(const std::string& path)
{
    const auto found = missed_.find(path);
    return found != missed_.end() && Host::nowMs() - found->second < kMissedMs;
}

void TextureStore::drop(const std::string& path) { textures.erase(path); }

void TextureStore::drop(Texture& texture)
{
    if (find(texture.path_) == &texture) drop(std::string(texture.path_));
}

void TextureStore::dropUnused()
{
    std::erase_if(textures, [](const auto& entry) { return entry.second.alone(); });
}

void TextureStore::dropUnseen()
{
    for (const auto& [path, texture] : textures) {
        if (Renderer::get().stepsSince(*texture) < kOutOfSight) continue;
        texture->dropName();
        texture->pixels_ = nullptr;
        texture->cameBack_ = 0;
    }
}

void TextureStore::list()
{
    for (const auto& [path, texture] : textures)
        Log::line("%s: %.0f x %.0f%s", path.c_str(), texture->size().w, texture->size().h,
                  texture->ready() ? "" : ", no pixels yet");
    Log::line("%zu textures", textures.size());
}

std::string pictureOf(const std::string& file, const std::string& name)
{
    const auto exists = [](const std::string& picture) { return !Files::begin(picture, 1).empty(); };
    const std::string named = file.substr(0, file.rfind('/') + 1) + name;
    const std::string own = file.substr(0, file.rfind('.')) + ".png";
    return name.empty() || (named != own && !exists(named) && exists(own)) ? own : named;
}

} // namespace stage
