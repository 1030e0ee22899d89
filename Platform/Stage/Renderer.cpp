#include "Stage/Renderer.h"

#include "Stage/GlyphPage.h"
#include "Stage/Log.h"
#include "Stage/Names.h"

#include <GLES2/gl2.h>

namespace stage {

namespace {

enum Attribute { Position, Colour, Place, MaskPlace, Unit };

constexpr const char* kVertex = R"(
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
attribute vec2 a_unit;
uniform mat4 u_transform;
varying vec4 v_color;
varying vec2 v_place;
varying vec2 v_unit; // and whether it is grey
void main()
{
    gl_Position = u_transform * a_position;
    v_color = a_color;
    v_place = a_texCoord;
    v_unit = a_unit;
}
)";

// Medium precision would smear letters in a large page.
constexpr const char* kFragment = R"(
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif
uniform sampler2D u_textures[UNITS];
varying vec4 v_color;
varying vec2 v_place;
varying vec2 v_unit;
void main()
{
)";

constexpr const char* kGrey = R"(
    if (v_unit.y > 0.5)
        gl_FragColor.rgb = vec3(0.45 * dot(gl_FragColor.rgb, vec3(0.3, 0.6, 0.1)) + 0.1 * gl_FragColor.a);
}
)";

std::string fragment(int units)
{
    std::string text = "#define UNITS " + std::to_string(units) + "\n" + kFragment;
    for (int i = 0; i + 1 < units; ++i) {
        const std::string n = std::to_string(i);
        text += "    if (v_unit.x < " + n + ".5) gl_FragColor = v_color * texture2D(u_textures[" + n +
                "], v_place); else\n";
    }
    return text + "    gl_FragColor = v_color * texture2D(u_textures[" + std::to_string(units - 1) + "], v_place);\n" +
           kGrey;
}

// A renderer without a graphics processor samples every texture of a call for each pixel.
bool drawnByProcessor()
{
    const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    return name && std::string_view(name).find("llvmpipe") != std::string_view::npos;
}

template <class V> void attributes()
{
    constexpr int stride = sizeof(V);
    const auto at = [](size_t offset) { return reinterpret_cast<const void*>(offset); };
    glVertexAttribPointer(Position, 2, GL_FLOAT, GL_FALSE, stride, at(offsetof(V, x)));
    glVertexAttribPointer(Place, 2, GL_FLOAT, GL_FALSE, stride, at(offsetof(V, u)));
    glVertexAttribPointer(Colour, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride, at(offsetof(V, colour)));
    for (const int attribute : {Position, Place, Colour}) glEnableVertexAttribArray(unsigned(attribute));
    if constexpr (std::is_same_v<V, StripVertex>) {
        glVertexAttribPointer(MaskPlace, 2, GL_FLOAT, GL_FALSE, stride, at(offsetof(V, maskU)));
        glEnableVertexAttribArray(MaskPlace);
        glDisableVertexAttribArray(Unit);
    } else {
        glVertexAttribPointer(Unit, 2, GL_UNSIGNED_BYTE, GL_FALSE, stride, at(offsetof(V, unit)));
        glEnableVertexAttribArray(Unit);
        glDisableVertexAttribArray(MaskPlace);
    }
}

void cut(const Area* area)
{
    if (!area) return glDisable(GL_SCISSOR_TEST);
    const auto pixel = [](float edge) { return int(std::lround(edge)); };
    const int left = pixel(area->left), bottom = pixel(area->bottom);
    glEnable(GL_SCISSOR_TEST);
    glScissor(left, bottom, std::max(0, pixel(area->right) - left), std::max(0, pixel(area->top) - bottom));
}

} // namespace

Renderer& Renderer::get()
{
    static auto& one = *new Renderer;
    return one;
}

void Renderer::surface(bool there)
{
    surface_ = there ? ++surfaces_ : 0;
    calls_.clear();
    quads_ = 0;
    ++call_;
}

void Renderer::newStep()
{
    glFlush(); // a window that nobody sees keeps what was drawn for ever: swapping it does nothing
    ++step_;
    waiting = false;
    refilling = {};
    uploaded = 0;
}

// The buffers of a new surface: one for vertices, and one of indices that serves every call.
void Renderer::prepare()
{
    const int units = wanted_ ? wanted_ : drawnByProcessor() ? 1 : kUnits;
    if (!program_ || units != units_) program_ = Ref<Program>::make(kVertex, fragment(units));
    units_ = units;
    if (std::exchange(prepared_, surface_) == surface_) return;

    std::vector<uint16_t> indices;
    indices.reserve(size_t(kQuads) * 6);
    for (int corner = 0; corner < kQuads * 4; corner += 4)
        for (const int i : {0, 1, 2, 2, 1, 3}) indices.push_back(uint16_t(corner + i));
    vertexBuffer_ = Names::make(NAME::Buffer);
    indexBuffer_ = Names::make(NAME::Buffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer_);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, ptrdiff_t(indices.size() * 2), indices.data(), GL_STATIC_DRAW);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

unsigned Renderer::shown(Texture& texture)
{
    auto& use = texture.use_;
    if (use.step != step_ || !use.name) {
        use.step = step_;
        use.name = texture.name();
        waiting |= !texture.ready();
    }
    return use.name;
}

bool Renderer::join(Texture& texture, const Area* scissor)
{
    if (texture.blank_ && !target_.written) return false; // each would paint all its pixels anew
    const unsigned name = shown(texture);
    if (!name) return false;
    if (quads_ == kQuads) flush();
    const Call* last = calls_.empty() ? nullptr : &calls_.back();
    if (!last || last->scissored != bool(scissor) || (scissor && last->scissor != *scissor)) begin(scissor);
    if (texture.use_.call == call_) return true;
    if (calls_.back().textures == units_) begin(scissor);
    Call& call = calls_.back();
    texture.use_.call = call_;
    texture.use_.unit = call.textures;
    call.names[size_t(call.textures++)] = name;
    return true;
}

void Renderer::begin(const Area* scissor)
{
    if (calls_.empty()) prepare();
    ++call_;
    calls_.push_back({.first = quads_, .scissored = scissor != nullptr, .scissor = scissor ? *scissor : Area()});
}

void Renderer::flush()
{
    if (quads_ > 0) {
        GlyphPage::uploadAll();
        glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_);
        glBufferData(GL_ARRAY_BUFFER, ptrdiff_t(size_t(quads_) * 4 * sizeof(Vertex)), vertices_.get(), GL_STREAM_DRAW);
        attributes<Vertex>();
        if (program_->use(target_))
            for (size_t i = 0; i < calls_.size(); ++i)
                draw(calls_[i], i + 1 < calls_.size() ? calls_[i + 1].first : quads_);
        glActiveTexture(GL_TEXTURE0);
    }
    calls_.clear();
    quads_ = 0;
    ++call_;
}

void Renderer::draw(const Call& call, int end)
{
    if (call.first == end) return;
    ++counted.drawCalls;
    if (forNobody()) return;
    for (int i = 0; i < call.textures; ++i) {
        glActiveTexture(unsigned(GL_TEXTURE0 + i));
        glBindTexture(GL_TEXTURE_2D, call.names[size_t(i)]);
    }
    cut(call.scissored ? &call.scissor : nullptr);
    const size_t firstIndex = size_t(call.first) * 6;
    glDrawElements(GL_TRIANGLES, (end - call.first) * 6, GL_UNSIGNED_SHORT,
                   reinterpret_cast<const void*>(firstIndex * 2));
}

void Renderer::strip(Program& program, Texture& texture, Texture* mask, const std::array<StripVertex, 4>& corners,
                     const Area* scissor)
{
    const unsigned names[] = {shown(texture), mask ? shown(*mask) : 0};
    if (!names[0] || (mask && !names[1])) return;
    flush();
    prepare();
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_);
    glBufferData(GL_ARRAY_BUFFER, sizeof corners, corners.data(), GL_STREAM_DRAW);
    attributes<StripVertex>();
    if (!program.use(target_)) return;
    for (unsigned i : {1u, 0u}) {
        glActiveTexture(GL_TEXTURE0 + i);
        glBindTexture(GL_TEXTURE_2D, names[i]);
    }
    cut(scissor);
    glDrawArrays(GL_TRIANGLE_STRIP, 0, 4);
    ++counted.drawCalls;
    logErrors();
}

void Renderer::logErrors(std::source_location place)
{
    if (const unsigned error = glGetError())
        Log::error("OpenGL error 0x%04X in %s %s %d\n", error, place.file_name(), place.function_name(),
                   int(place.line()));
}

void Renderer::target(const Target& target)
{
    flush();
    target_ = target;
    glBindFramebuffer(GL_FRAMEBUFFER, target.framebuffer);
    glViewport(0, 0, target.w, target.h);
    const GLboolean colours = target.written == 0;
    glColorMask(colours, colours, colours, colours);
    if (!target.tested && !target.written) return glDisable(GL_STENCIL_TEST);
    glEnable(GL_STENCIL_TEST);
    glStencilMask(target.written);
    glStencilFunc(GL_EQUAL, target.tested | (target.inverted ? 0 : target.written), target.tested);
    glStencilOp(GL_KEEP, GL_KEEP, target.written ? GL_REPLACE : GL_KEEP);
}

void Renderer::clear(float alpha)
{
    flush();
    if (forNobody()) return;
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, alpha);
    glClear(GL_COLOR_BUFFER_BIT);
}

void Renderer::stencil(uint8_t bit, bool on)
{
    flush();
    glDisable(GL_SCISSOR_TEST);
    glStencilMask(bit);
    glClearStencil(on ? bit : 0);
    glClear(GL_STENCIL_BUFFER_BIT);
    glStencilMask(target_.written);
}

} // namespace stage
