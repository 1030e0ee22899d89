#include "Stage/Program.h"

#include "Stage/Log.h"
#include "Stage/Names.h"
#include "Stage/Renderer.h"

#include <GLES2/gl2.h>

namespace stage {

namespace {

constexpr const char* kAttributes[] = {"a_position", "a_color", "a_texCoord", "b_texCoord", "a_unit"};

constexpr const char* kStandardVertex = R"(
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform mat4 u_transform;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
void main()
{
    gl_Position = u_transform * a_position;
    v_fragmentColor = a_color;
    v_texCoord = a_texCoord;
}
)";

// Any fragment shader, followed by the stencil's own rule. What no pixel could hold, less than half of 1/255, is a
// trace of the pixel beside it.
std::string cutting(const std::string& fragment)
{
    return "#define main shaderMain\n" + fragment + R"(
#undef main
uniform mediump float u_threshold;
void main()
{
    shaderMain();
    if (gl_FragColor.a <= u_threshold + 0.002) discard;
}
)";
}

// Shaders and programs are asked alike. What the compiler says goes into the log.
bool built(unsigned object, unsigned question, decltype(glGetShaderiv)& ask, decltype(glGetShaderInfoLog)& tell)
{
    int fine = 0;
    ask(object, question, &fine);
    if (fine) return true;
    char log[1000] = "";
    tell(object, sizeof log, nullptr, log);
    Log::error("shader: %s", log);
    return false;
}

unsigned compile(unsigned kind, const std::string& text)
{
    const unsigned shader = glCreateShader(kind);
    const char* source = text.c_str();
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    if (built(shader, GL_COMPILE_STATUS, glGetShaderiv, glGetShaderInfoLog)) return shader;
    glDeleteShader(shader);
    return 0;
}

unsigned link(unsigned vertex, unsigned fragment)
{
    const unsigned program = Names::make(NAME::Program);
    glAttachShader(program, vertex);
    glAttachShader(program, fragment);
    for (unsigned i = 0; i < std::size(kAttributes); ++i) glBindAttribLocation(program, i, kAttributes[i]);
    glLinkProgram(program);
    if (built(program, GL_LINK_STATUS, glGetProgramiv, glGetProgramInfoLog)) return program;
    Names::drop(NAME::Program, program);
    return 0;
}

void nameTextures(unsigned program)
{
    constexpr int kUnits[] = {0, 1, 2, 3, 4, 5, 6, 7};
    glUseProgram(program);
    glUniform1i(glGetUniformLocation(program, "u_texture"), 0);
    glUniform1i(glGetUniformLocation(program, "u_mask"), 1);
    glUniform1iv(glGetUniformLocation(program, "u_textures"), std::size(kUnits), kUnits);
}

} // namespace

const char* Program::standardVertex() { return kStandardVertex; }

Program::Program(const std::string& vertex, const std::string& fragment) : vertex_(vertex), fragment_(fragment) {}

Program::~Program()
{
    if (surface_ == 0 || surface_ != Renderer::get().surface()) return;
    for (const unsigned name : names_)
        if (name != kUntried) Names::drop(NAME::Program, name);
}

Ref<Program> Program::make(const std::string& vertex, const std::string& fragment)
{
    const auto program = Ref<Program>::make(vertex, fragment);
    if (!Renderer::get().surface()) return program; // its faults show at the first drawing
    const bool fine = program->build(Plain);
    Renderer::logErrors();
    return fine ? program : nullptr;
}

void Program::set(const char* uniform, float a) { keep(uniform, {1, {a}}); }
void Program::set(const char* uniform, float a, float b) { keep(uniform, {2, {a, b}}); }
void Program::set(const char* uniform, float a, float b, float c, float d) { keep(uniform, {4, {a, b, c, d}}); }

void Program::keep(const char* uniform, Value value)
{
    const auto known = values_.find(std::string_view(uniform));
    known == values_.end() ? void(values_.emplace(uniform, value)) : void(known->second = value);
}

// Once for each surface: what fails then is not tried again.
unsigned Program::build(Kind kind)
{
    if (surface_ != Renderer::get().surface()) {
        names_.fill(kUntried);
        surface_ = Renderer::get().surface();
    }
    if (names_[kind] != kUntried) return names_[kind];
    names_[kind] = 0;
    const unsigned vertex = compile(GL_VERTEX_SHADER, vertex_);
    const unsigned fragment =
        vertex ? compile(GL_FRAGMENT_SHADER, kind == Cutting ? cutting(fragment_) : fragment_) : 0;
    if (fragment) names_[kind] = link(vertex, fragment);
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    if (names_[kind]) nameTextures(names_[kind]);
    return names_[kind];
}

bool Program::use(const Target& target)
{
    const unsigned program = build(target.written ? Cutting : Plain);
    if (!program) return false;
    const float transform[] = {
        2.0f / float(target.w), 0, 0, 0, 0, 2.0f / float(target.h), 0, 0, 0, 0, 1, 0, -1, -1, 0, 1};
    glUseProgram(program);
    glUniformMatrix4fv(glGetUniformLocation(program, "u_transform"), 1, GL_FALSE, transform);
    if (target.written) glUniform1f(glGetUniformLocation(program, "u_threshold"), target.threshold);
    for (const auto& [name, value] : values_) {
        const int place = glGetUniformLocation(program, name.c_str());
        const float* numbers = value.numbers.data();
        if (value.count == 1) glUniform1fv(place, 1, numbers);
        if (value.count == 2) glUniform2fv(place, 1, numbers);
        if (value.count == 4) glUniform4fv(place, 1, numbers);
    }
    return true;
}

} // namespace stage
