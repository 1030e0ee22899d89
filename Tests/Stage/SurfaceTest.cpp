#include "Stage/Canvas.h"
#include "Stage/Cutout.h"
#include "Stage/Inside.h"
#include "Stage/Picture.h"
#include "Tests/Stage/StageTest.h"

#include <dlfcn.h>

using namespace stage;

namespace {

using SurfaceTest = test::StageTest;

// Draws a picture by a program of its own, as the game's shader sprites do.
struct Shaded : Picture {
    Ref<Program> program;
    Ref<Texture> mask;
    void drawSelf(Painter& painter) override
    {
        program->set("u_shade", 0, 1, 1, 1);
        painter.strip(*program, *texture(), mask.get(), corners(), false);
    }
};

constexpr const char* kMasked = R"(
precision mediump float;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
uniform sampler2D u_texture, u_mask;
uniform vec4 u_shade;
void main() { gl_FragColor = v_fragmentColor * texture2D(u_texture, v_texCoord) * u_shade * texture2D(u_mask, v_texCoord); }
)";

Ref<Shaded> shaded()
{
    const auto made = Ref<Shaded>::make();
    made->showFrame(Ref<Frame>::make(test::painted(40, 40, [](int, int) { return 0xffffff; }), Box(0, 0, 40, 40)));
    made->mask = test::painted(2, 1, [](int x, int) { return x ? 0x00ffff : 0xffff00; });
    made->program = Program::make(Program::standardVertex(), kMasked);
    return made;
}

} // namespace

TEST_F(SurfaceTest, ANewOneShowsWhatTheLostOneDid)
{
    const auto place = [this](Ref<Node> node, float x) {
        node->position({x, 100});
        root->attach(node);
    };
    place(Picture::make(SOURCE "Tests/Stage/Pictures/frame.png"), 50);
    place(Picture::make(test::painted(30, 30, [](int x, int) { return 0x010101u * unsigned(x * 8); })), 100);
    place(shaded(), 150);
    const auto cutout = Ref<Cutout>::make();
    cutout->stencil(Picture::make(SOURCE "Tests/Stage/Pictures/frame.png"));
    cutout->attach(shaded());
    place(cutout, 200);
    const auto green = [] { return Picture::make(test::painted(30, 30, [](int, int) { return 0x00ff00; })); };
    const auto early = green();
    place(early, 250);
    step();
    EXPECT_EQ(at(134, 100), 0x00ff00u); // white, shaded and masked
    EXPECT_EQ(at(166, 100), 0x00ffffu);
    const auto before = shot();

    Host::surfaceGone();
    root->detach(*early);
    place(green(), 250); // filled while there is none
    step();
    host::Window::close();
    ASSERT_TRUE(host::Window::open(kWidth, kHeight));
    for (int i = 0; i < 5; ++i) step();
    EXPECT_EQ(shot()->rgba, before->rgba);
    EXPECT_EQ(Loop::counts().uploads, 0);
}

TEST_F(SurfaceTest, WhatLowMemoryTookComesBackWhenItIsSeen)
{
    const auto picture = Picture::make(SOURCE "Tests/Stage/Pictures/frame.png");
    root->attach(picture);
    root->attach(Picture::make(test::painted(5, 5, [](int, int) { return 0x00ff00; }))); // nobody could read it again
    step();
    const auto before = shot();
    const auto staysAfter = [&](int steps) {
        for (int i = 0; i < steps; ++i) step();
        Host::lowMemory();
        step();
        return picture->texture()->drawable();
    };
    for (int times = 0; times < 2; ++times) {
        root->visible(false);
        EXPECT_TRUE(staysAfter(300));
        EXPECT_FALSE(staysAfter(100));
        EXPECT_FALSE(staysAfter(0));
        root->visible(true);
        step();
        EXPECT_EQ(shot()->rgba, before->rgba);
    }
}

// A host may keep the drawing context, and with it all that has a name there.
TEST_F(SurfaceTest, NothingIsLeftOfTheOneBefore)
{
    const auto canvas = Canvas::make(40, 40);
    const auto picture = Picture::make(SOURCE "Tests/Stage/Pictures/frame.png");
    root->attach(picture);
    root->attach(canvas);
    root->attach(shaded());
    const auto draw = [&] {
        canvas->open();
        canvas->draw(*picture);
        canvas->close();
        for (int i = 0; i < 5; ++i) step();
    };
    const auto names = [] {
        int count = 0;
        for (const char* is : {"glIsTexture", "glIsBuffer", "glIsFramebuffer", "glIsRenderbuffer", "glIsProgram"}) {
            const auto exists = reinterpret_cast<unsigned char (*)(unsigned)>(dlsym(RTLD_DEFAULT, is));
            for (unsigned name = 1; name < 10'000; ++name) count += exists(name);
        }
        return count;
    };
    surface(kWidth, kHeight);
    draw();
    const int before = names();
    for (int times = 0; times < 3; ++times) surface(kWidth, kHeight);
    draw();
    EXPECT_EQ(names(), before);
    std::thread contextless([] {
        Inside::takeThread();
        Host::surfaceGone();
    });
    contextless.join();
    EXPECT_EQ(names(), before);
    surface(kWidth, kHeight);
    draw();
    EXPECT_EQ(names(), before);
    Host::surfaceGone();
    EXPECT_LE(names(), 1) << "the program in use goes with the next one";
}

// The design keeps its shape on a surface of another one: the rest stays black, whatever reaches into it.
TEST_F(SurfaceTest, ADesignOfAnotherShapeHasABorder)
{
    Screen::design({100, 150}); // twice as large on the surface, 100 pixels free on both sides
    const auto ground = Picture::make(test::painted(4, 4, [](int, int) { return 0x00ff00; }));
    ground->stretch({1000, 1000});
    root->attach(ground);
    for (const float turned : {0.0f, 30.0f}) {
        ground->rotation(turned);
        step();
        EXPECT_EQ(at(99, 150), 0u) << turned;
        EXPECT_EQ(at(100, 150), 0x00ff00u) << turned;
        EXPECT_EQ(at(299, 299), 0x00ff00u) << turned;
        EXPECT_EQ(at(300, 150), 0u) << turned;
    }
}

TEST_F(SurfaceTest, AShaderThatDoesNotBuildIsNone)
{
    test::expectLog("shader:");
    EXPECT_FALSE(Program::make(Program::standardVertex(), "void main() { nonsense }"));
}
