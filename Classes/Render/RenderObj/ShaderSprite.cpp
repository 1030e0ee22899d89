/*
 * Makes sprites that are painted with a fragment shader of their own, held as text here or read
 * from the Shaders folder. The create functions load the textures, construct the sprite with its
 * shader and hand it the picture; where a file is required and missing they return null. On
 * drawing, drawSelf lets prepare set the uniforms and drawn supply the corners, then paints the
 * strip with picture and mask. CTestSprite and drawSolidCircle stand apart and use none of this.
 */
#include "ShaderSprite.h"

#include "Engine/Base/Rand.h"
#include "Engine/Base/TimeSystem.h"
#include "Stage/Files.h"
#include "Stage/NineSlice.h"

using stage::Program;
using stage::Quad;
using stage::Ref;
using stage::Texture;

namespace {

// The varyings have to carry the names that the standard vertex shader writes.
constexpr const char* kPlain = "\n#ifdef GL_ES\n\tprecision lowp float;\n#endif \nvarying vec4 v_fragmentColor; "
                               "\nvarying vec2 v_texCoord;\nuniform "
                               "sampler2D u_texture;\nvoid main()\n{\nfloat ratio=0.0;\nvec4 texColor = "
                               "texture2D(u_texture, v_texCoord);\ngl_FragColor "
                               "= v_fragmentColor*texColor;\n}";

// Nearly transparent pixels look at the nine places around and including themselves, 0.001 of the
// texture apart, and add what they find eightfold. That step is one pixel on a texture 1000 wide.
// Alpha is then set to 0, so with premultiplied blending the colour only adds light. A u_time of 0
// turns all this off.
constexpr const char* kHighLight = R"(
precision mediump float;
varying vec2 v_texCoord;
uniform sampler2D u_texture;
uniform float u_time;
const float speed = 1.0;
const float offset = 0.001;
const float num = 1.0;
void main()
{
    vec4 colour = texture2D(u_texture, v_texCoord);
    if (u_time != 0.0 && colour.a < 0.1) {
        for (float x = -num; x <= num; x += 1.0)
            for (float y = -num; y <= num; y += 1.0) {
                vec4 beside = texture2D(u_texture, v_texCoord + vec2(x, y) * offset * speed);
                if (beside.a > 0.0) colour += beside * 8.0;
            }
        colour.a = 0.0;
    }
    gl_FragColor = colour;
}
)";

std::string Shader(const char* name) { return stage::Files::read(std::string("Shaders/") + name); }

Ref<Texture> Load(const std::string& file) { return file.empty() ? nullptr : stage::TextureStore::get().add(file); }

} // namespace

ShaderSprite::ShaderSprite() : ShaderSprite(kPlain) {}
ShaderSprite::ShaderSprite(const std::string& fragment) : ShaderSprite(Program::standardVertex(), fragment) {}
ShaderSprite::ShaderSprite(const std::string& vertex, const std::string& fragment)
    : m_Program(Program::make(vertex, fragment))
{}

void ShaderSprite::drawSelf(stage::Painter& painter)
{
    // Past this point there is a program, so the prepare methods use m_Program without asking.
    if (!texture() || !m_Program) return;
    prepare();
    painter.strip(*m_Program, *texture(), m_Mask.get(), drawn(), additive());
}

// Two pixels of a 256 by 128 picture give (0.0078, 0.0156); without a picture the result is zero.
// It is worked out once, so a blur size has to be set after the picture and again when a picture
// of another size is shown.
stage::Vec ShaderSprite::texel(const stage::Picture& picture, float size)
{
    const stage::Size whole = picture.texture() ? picture.texture()->size() : stage::Size();
    return whole.w > 0 && whole.h > 0 ? stage::Vec{size / whole.w, size / whole.h} : stage::Vec();
}

// The body stands in this file, so other files can't call it for types of their own.
template <class T, class... A> Ref<T> ShaderSprite::made(Ref<Texture> picture, A&&... arguments)
{
    const auto sprite = Ref<T>::make(std::forward<A>(arguments)...);
    sprite->show(std::move(picture));
    return sprite;
}

Ref<ShaderSprite> ShaderSprite::create(const std::string& file)
{
    const auto picture = Load(file);
    return picture || file.empty() ? made<ShaderSprite>(picture) : nullptr;
}

CEffectSprite::CEffectSprite()
    : ShaderSprite(Shader("example_Blur2.vsh"), Shader("example_Blur2.fsh")),
      m_Phase(float(RandInt(0, 999)) / 1000)
{}

Ref<CEffectSprite> CEffectSprite::create(const std::string& maskFile) { return create(nullptr, maskFile); }

Ref<CEffectSprite> CEffectSprite::create(Ref<Texture> picture, const std::string& maskFile)
{
    const auto sprite = made<CEffectSprite>(std::move(picture));
    sprite->m_Mask = Load(maskFile);
    // Only the mask is required. The picture may be null and be shown later.
    return sprite->m_Mask ? sprite : nullptr;
}

Quad CEffectSprite::drawn() const
{
    constexpr int round = 2000;
    // The remainder is taken in whole milliseconds, before the change to float, which would lose
    // the small steps of a large clock value. At 500 ms x is 0.25; a phase of 0.3 makes it 0.55,
    // and the mask then spans 0.55 to 1.55.
    const float x = float(GetMSTime() % round) / round + m_Phase;
    Quad quad = corners();
    // In the order of corners(): the first two share the left edge of the mask, the last two its
    // right edge.
    const stage::Vec places[] = {{x, 0}, {x, 1}, {x + 1, 0}, {x + 1, 1}};
    for (size_t i = 0; i < quad.size(); ++i) quad[i].mask = places[i];
    return quad;
}

CGlowSprite::CGlowSprite() : ShaderSprite(Shader("example_Blur1.fsh")) {}
Ref<CGlowSprite> CGlowSprite::create(Ref<Texture> picture) { return made<CGlowSprite>(std::move(picture)); }

void CGlowSprite::prepare()
{
    m_Program->set("blurSize", m_Blur.x, m_Blur.y);
    m_Program->set("substract", m_Subtract[0], m_Subtract[1], m_Subtract[2], m_Subtract[3]);
}

SpriteBlur::SpriteBlur() : ShaderSprite(Shader("example_Blur.fsh")) {}

Ref<SpriteBlur> SpriteBlur::create(Ref<Texture> picture, Ref<Texture> second)
{
    if (!second) return nullptr;
    const auto sprite = made<SpriteBlur>(std::move(picture));
    sprite->m_Mask = std::move(second);
    return sprite;
}

void SpriteBlur::prepare() { m_Program->set("blurSize", m_Blur.x, m_Blur.y); }

MaskSprite::MaskSprite() : ShaderSprite(Shader("mask_sprite.fsh")) {}

Ref<MaskSprite> MaskSprite::create(const std::string& file)
{
    const auto picture = Load(file);
    return picture ? made<MaskSprite>(picture) : nullptr;
}

// The uniform is called blurSize here too, but carries the shown and the hidden tenths:
// setMaskSize(3) sends 3 and 7.
void MaskSprite::prepare() { m_Program->set("blurSize", m_Size.x, m_Size.y); }

SpriteCut::SpriteCut() : ShaderSprite(Shader("example_Cut.fsh")) {}

Ref<SpriteCut> SpriteCut::create(const std::string& file, const std::string& cutFile)
{
    const auto sprite = create(cutFile);
    if (!sprite || !sprite->show(file)) return nullptr;
    return sprite;
}

// The sprite has its shape but no picture yet, so it draws nothing until one is shown.
Ref<SpriteCut> SpriteCut::create(const std::string& cutFile)
{
    const auto sprite = Ref<SpriteCut>::make();
    sprite->m_Mask = Load(cutFile);
    return sprite->m_Mask ? sprite : nullptr;
}

SpriteHighLight::SpriteHighLight() : ShaderSprite(kHighLight) {}

Ref<SpriteHighLight> SpriteHighLight::create(const std::string& file)
{
    const auto picture = Load(file);
    return picture ? made<SpriteHighLight>(picture) : nullptr;
}

// Despite its name the uniform is a switch and no clock: it gets 0.2 or 0.
void SpriteHighLight::prepare() { m_Program->set("u_time", m_Light); }

void CTestSprite::showFrame(Ref<stage::Frame> frame)
{
    // The base goes first, because seen() is read below to fit the slices to the new frame.
    Picture::showFrame(std::move(frame));
    for (const auto& child : children()) {
        auto* slices = dynamic_cast<stage::NineSlice*>(child.get());
        if (!slices) continue;
        slices->position({seen().x, seen().y});
        slices->size({seen().w, seen().h});
        // Further nine-slice children keep their size. One that is attached later is fitted at the
        // next frame.
        return;
    }
}

void drawSolidCircle(stage::Painter& painter, stage::Vec centre, float radius, int segments, stage::Tint colour)
{
    std::array<stage::Vec, 90> points;
    // At least 1, so that the angle below is never divided by zero, and at most what the array
    // holds. Four segments give corners at 0, 90, 180 and 270 degrees.
    const int count = std::clamp(segments, 1, int(points.size()));
    for (int i = 0; i < count; ++i) {
        const float angle = 2 * std::numbers::pi_v<float> * float(i) / float(count);
        points[size_t(i)] = centre + stage::Vec{std::cos(angle), std::sin(angle)} * radius;
    }
    painter.polygon({points.data(), size_t(count)}, colour, 255);
}
