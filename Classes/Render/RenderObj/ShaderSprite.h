// Pictures that draw themselves with shaders of their own. None of them goes into a batch.
#pragma once
#include "Stage/Painter.h"

class ShaderSprite : public stage::Picture {
public:
    static stage::Ref<ShaderSprite> create(const std::string& file = ""); // empty without one; null when it is missing
    void drawSelf(stage::Painter&) override;

protected:
    ShaderSprite(); // as a plain picture is drawn
    explicit ShaderSprite(const std::string& fragment);
    ShaderSprite(const std::string& vertex, const std::string& fragment);
    virtual stage::Quad drawn() const { return corners(); }
    virtual void prepare() {} // sets what the shader wants to know

    template <class T, class... A> static stage::Ref<T> made(stage::Ref<stage::Texture> picture, A&&... arguments);
    static stage::Vec texel(const stage::Picture& picture, float size); // so many pixels of it, from 0 to 1

    const stage::Ref<stage::Program> m_Program;
    stage::Ref<stage::Texture> m_Mask;
    template <class T> friend class stage::Ref;
};

// A light that runs over it every two seconds.
class CEffectSprite : public ShaderSprite {
public:
    static stage::Ref<CEffectSprite> create(const std::string& maskFile);
    static stage::Ref<CEffectSprite> create(stage::Ref<stage::Texture> picture, const std::string& maskFile);
    CEffectSprite();

private:
    stage::Quad drawn() const override;
    const float m_Phase;
};

class CGlowSprite : public ShaderSprite {
public:
    static stage::Ref<CGlowSprite> create(stage::Ref<stage::Texture> picture = nullptr);
    CGlowSprite();
    void setBlurSize(float pixels) { m_Blur = texel(*this, pixels); }

private:
    void prepare() override;
    stage::Vec m_Blur{0.001f, 0.001f};
    std::array<float, 4> m_Subtract{};
};

// Blurred where a second picture covers it.
class SpriteBlur : public ShaderSprite {
public:
    static stage::Ref<SpriteBlur> create(stage::Ref<stage::Texture> picture, stage::Ref<stage::Texture> second);
    SpriteBlur();
    void setBlurSize(float pixels) { m_Blur = texel(*this, pixels); }

private:
    void prepare() override;
    stage::Vec m_Blur{0.001f, 0.001f};
};

// Shown from below up to so many tenths.
class MaskSprite : public ShaderSprite {
public:
    static stage::Ref<MaskSprite> create(const std::string& file);
    MaskSprite();
    void setMaskSize(float tenths) { m_Size = {tenths, 10 - tenths}; }

private:
    void prepare() override;
    stage::Vec m_Size{10, 0};
};

// Cut out by the shape of another picture.
class SpriteCut : public ShaderSprite {
public:
    static stage::Ref<SpriteCut> create(const std::string& file, const std::string& cutFile);
    static stage::Ref<SpriteCut> create(const std::string& cutFile);
    SpriteCut();
};

// With a light along its outline.
class SpriteHighLight : public ShaderSprite {
public:
    static stage::Ref<SpriteHighLight> create(const std::string& file);
    SpriteHighLight();
    void setHightlight(bool on) { m_Light = on ? 0.2f : 0; }

private:
    void prepare() override;
    float m_Light = 0;
};

// The frame it shows gives its first nine-slice picture its size.
class CTestSprite : public stage::Picture {
public:
    static stage::Ref<CTestSprite> create() { return stage::Ref<CTestSprite>::make(); }
    void showFrame(stage::Ref<stage::Frame>) override;
};

void drawSolidCircle(stage::Painter&, stage::Vec centre, float radius, int segments, stage::Tint);
