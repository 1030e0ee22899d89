#include "Engine/Base/Kernel.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/TimeSystem.h"
#include "Tests/ClientNet/Messages.h"

namespace {

std::vector<std::string> told;

class CTold : public tNode {
    KERNEL_CLASS(CTold)
    void Tick() override { told.push_back("tick " + GetNodeName()); }
    void Release() override
    {
        told.push_back("release " + GetNodeName());
        tNode::Release();
    }
};
KERNEL_RECORD(CTold, tNode)

class CLeaver : public CTold {
    KERNEL_CLASS(CLeaver)
    void Tick() override
    {
        CTold::Tick();
        GetParent()->EraseChild(this);
        delete this;
    }
};
KERNEL_RECORD(CLeaver, CTold)

} // namespace

TEST(Kernel, NodesAreMadeAndFoundByPath)
{
    tKernel kernel;
    kernel.ReisgerClass(CTold::m_classCTold);
    tNode* node = kernel.NewNode("CTold", "bin\\deep/", "one");
    kernel.NewNode("CTold", "bin/deep", "one");
    EXPECT_EQ(kernel.GetNode("/bin/deep//one"), node);
    EXPECT_EQ(kernel.NewNode("CMissing", "a/b", "c"), nullptr);
    EXPECT_NE(kernel.GetNode("a/b"), nullptr);
    for (const char* path : {"", "/", "a/b/c"}) EXPECT_EQ(kernel.GetNode(path), nullptr) << path;
    EXPECT_TRUE(tKernel::IsKindOf(&CLeaver::m_classCLeaver, node->GetClass()));
    EXPECT_FALSE(tKernel::IsKindOf(node->GetClass(), &CLeaver::m_classCLeaver));
}

TEST(Kernel, ChildrenTickInOrderAndMayLeave)
{
    tKernel kernel;
    kernel.ReisgerClass(CTold::m_classCTold);
    kernel.ReisgerClass(CLeaver::m_classCLeaver);
    tNode* parent = kernel.NewNode("CTold", "", "parent");
    kernel.NewNode("CLeaver", parent, "a");
    kernel.NewNode("CLeaver", parent, "b");
    kernel.NewNode("CTold", parent, "c");
    told.clear();
    parent->tNode::Tick();
    parent->tNode::Tick();
    kernel.ShutDown();
    EXPECT_EQ(told, (std::vector<std::string>{"tick a", "tick b", "tick c", "tick c", "release parent", "release c"}));
}

TEST(Time, TheServersDateGoesOn)
{
    int64_t now = 1'000'000;
    stage::Host::clock([&] { return now; });
    StartModules();
    Arrived reply(1, 36, CMD_SysServerTime, Bytes(2024, 2, 6, 29, 23, 59, 30, 7, 0));
    EXPECT_TRUE(BaseModuleMgr()->OnCMD(&reply));
    now += 45'000'000;
    const CServerTime next = ServerNow();
    stage::Host::clock(nullptr);
    EXPECT_EQ(next, (CServerTime{{2024, 3, 0, 1, 0, 0, 15}, 8}));
    EXPECT_EQ(next.CurOpenServerDay, 8);
    const CServerTime none{{2024, 2, 6, 29, INT_MIN}, 7};
    tTimeSystem::SetServerTime(none);
    EXPECT_EQ(ServerNow(), none);
    tTimeSystem::SetServerTime({});
    EXPECT_EQ(ServerNow(), CServerTime());

    EXPECT_EQ(tTimeSystem::CalSubTime(4294967290, 5), 10);
    EXPECT_EQ(tTimeSystem::GetMonthDayCount(1900, 2), 28);
    EXPECT_EQ(tTimeSystem::GetMonthDayCount(2000, 2), 29);
    EXPECT_EQ(tTimeSystem::GetRemainTime(90'061), "1天1小时1分钟");
    EXPECT_EQ(tTimeSystem::GetStrWeek(7), "");
}
