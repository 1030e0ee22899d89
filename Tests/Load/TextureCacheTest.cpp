#include "Engine/Load/TextureCache.h"

#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Stage/Files.h"
#include "Stage/Picture.h"
#include "Tests/Phone.h"
#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

int64_t freeMemory = 0;

class Phone : public CPlatformHelper {
    int64_t getMensFree() override { return freeMemory; }
};

class TextureCacheTest : public test::StageTest {
protected:
    void SetUp() override
    {
        test::playOn<Phone>();
        RegisterPictureCaches();
        Host::folders(test::folder(), test::folder() + "own");
    }
    void TearDown() override { freeMemory = 0; }

    void Copy(const std::string& name, const char* from = "colour.png")
    {
        Files::replace(test::folder() + name, Files::read(SOURCE "Tests/Stage/Pictures/" + std::string(from)));
    }
};

} // namespace

TEST_F(TextureCacheTest, PicturesByName)
{
    Copy("a.png");
    const auto texture = TextureCache()->addImage("a.png");
    EXPECT_EQ(texture->size(), Size(16, 8));
    EXPECT_EQ(TextureCache()->addImage("a.png"), texture);
    EXPECT_EQ(Picture::make("a.png")->texture(), texture);

    // What isn't there is an empty picture, and the disk is asked again only after a while.
    const auto empty = TextureCache()->addImage("b.png");
    EXPECT_EQ(empty->size(), Size(1, 1));
    Copy("b.png");
    EXPECT_EQ(TextureCache()->addImage("b.png"), empty);
    step(6);
    EXPECT_EQ(TextureCache()->addImage("b.png")->size(), Size(16, 8));
    EXPECT_EQ(TextureCache()->addImage("c.pvr"), empty);
    EXPECT_EQ(TextureCache()->FindTexture("d.png"), empty);
    EXPECT_EQ(SpriteFrameCache()->FindSpriteFrame("unknown")->whole, Size(1, 1));
}

TEST_F(TextureCacheTest, MapTilesNeedMemory)
{
    EXPECT_EQ(TextureCache()->addImage("map/m01/m01_0001_0001.jpg")->size(), Size(256, 256));
    EXPECT_EQ(TextureCache()->addImage("map/fuzzy_map/m01.jpg")->size(), Size(1024, 1024));
    EXPECT_FALSE(TextureCache()->addImage("map/fuzzy_map/m01.jpg")->ready());

    static std::vector<int64_t> told;
    const auto tell = [](int64_t key, int64_t value) { told.insert(told.end(), {key, value}); };
    freeMemory = 20 << 20;
    EXPECT_FALSE(TextureCache()->addImage("map/m02.jpg", tell, 4, 5));
    GetCallBackFunctionMgr()->Tick();
    EXPECT_EQ(told, (std::vector<int64_t>{4, 5}));
    freeMemory = (20 << 20) + 1;
    EXPECT_TRUE(TextureCache()->addImage("map/m02.jpg", tell, 4, 5));

    for (const int more : {0, -1}) {
        freeMemory = (300 << 20) + more;
        CAssetsMgr::GetMe()->CheckSimpleMode();
        EXPECT_EQ(CAssetsMgr::GetMe()->IsMemMode(), more < 0);
    }
    freeMemory = 50 << 20;
    EXPECT_FALSE(TextureCache()->IsCanNewMemory(0));
    EXPECT_TRUE(TextureCache()->IsCanNewMemory(9999999));
    EXPECT_FALSE(CMyTextureCache::IsPathCheckMemory("ArtRes/Monster/wolf.png"));
    EXPECT_TRUE(CMyTextureCache::IsPathCheckMemory("ArtRes/Role/hero.png"));
}

TEST_F(TextureCacheTest, TheOldGroundShowsUntilTheNewOneComes)
{
    const std::string tile = "map/m03/m03_0000_0000.jpg";
    Files::makeFolder(test::folder() + "map/m03");
    Copy(tile, "colour.jpg");
    CAssetsMgr& assets = *CAssetsMgr::GetMe();
    assets.TakeServerInfo({.maps = {{RS_HASH("map/m03"), {"map/m03", 1, 2}}}});
    const auto comes = [&](const auto& happened) { return test::until(happened, [&] { assets.Tick(); }); };
    EXPECT_TRUE(comes([&] { return assets.CheckUpdateMapResParam(tile); }));
    Settings().DownLoadCheck = 0; // it may never come
    const auto ground = TextureCache()->addImage(tile);
    EXPECT_TRUE(comes([&] { return ground->ready(); }));
    Settings() = {};
    CAssetsMgr::Release();
}

TEST_F(TextureCacheTest, EncipheredPicturesComeBackAfterTheSurface)
{
    const std::string key(32, 'k');
    CFileInterFace::setStringForKey(test::folder() + "config_sorvan.xml", "ResourceKey", key);
    Bytes picture = Files::read(SOURCE "Tests/Stage/Pictures/colour.jpg");
    for (size_t i = 0; i < key.size(); ++i) picture[i] ^= key[i], picture[picture.size() - 1 - i] ^= key[i];
    Files::replace(test::folder() + "a.jpg", "tpwxencrypt" + picture);

    CAsyncLoadMgr::GetMe(); // the index doesn't know it, but it comes from the background all the same
    const auto sprite = Picture::make("a.jpg");
    EXPECT_EQ(sprite->size(), Size(16, 8));
    EXPECT_FALSE(sprite->texture()->ready());
    while (!sprite->texture()->ready()) {
        CAssetsMgr::GetMe()->Tick();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    sprite->position({100, 100});
    root->attach(sprite);
    step();
    const auto before = shot();
    EXPECT_NE(at(100, 100), 0u);
    Host::surfaceGone();
    step();
    host::Window::close();
    ASSERT_TRUE(host::Window::open(kWidth, kHeight));
    for (int i = 0; i < 3; ++i) step();
    EXPECT_EQ(shot()->rgba, before->rgba);
}

TEST_F(TextureCacheTest, BatchNodesAreSharedAndLetGo)
{
    Copy("a.png");
    auto& pool = *SpriteBatchProcess();
    const auto forEver = pool.GetBatchNodeWithFile("a.png", 3, CSpriteBatchProcess::kForEver);
    EXPECT_EQ(pool.GetBatchNodeWithFile("a.png", 3, 5), forEver);
    EXPECT_NE(pool.GetBatchNodeWithFile("a.png", 4, 5), forEver); // a batch stands in one layer
    const auto face = pool.GetBatchNodeWithFileDirEx("a.png", 1, 3, 5);
    EXPECT_EQ(pool.GetBatchNodeWithFileDirEx("a.png", 7, 3, 5), face);
    EXPECT_NE(pool.GetBatchNodeWithFileDirEx("a.png", 2, 3, 5), face);

    root->attach(forEver);
    root->attach(face);
    const auto sprite = Picture::make("a.png");
    forEver->attach(sprite);
    step(5);
    pool.removeUnusedBatchNode();
    EXPECT_EQ(face->parent(), root.get());
    step(1);
    pool.removeUnusedBatchNode();
    EXPECT_FALSE(face->parent());
    EXPECT_NE(pool.GetBatchNodeWithFileDirEx("a.png", 1, 3, 5), face);

    pool.SetMemoryWarning(true);
    EXPECT_TRUE(forEver->parent()); // a sprite stands in it
    forEver->detach(*sprite);
    pool.removeUnusedBatchNode();
    EXPECT_FALSE(forEver->parent());

    CDataBaseSystem::ReLoadData(TBL_ClientGlobalParam, "INT\tINT\nid\tvalue\n1\t1\n", "param.txt");
    EXPECT_FALSE(pool.IsCheckMemoryLimitWarning());
    pool.SetMemoryWarning(true); // the second within a minute
    EXPECT_TRUE(pool.IsCheckMemoryLimitWarning());
    EXPECT_FALSE(TextureCache()->IsCanNewMemory(0));
}
