#include "Engine/Base/ServerList.h"

#include "Engine/Base/Records/Server.h"
#include "Engine/Base/Text.h"
#include "Tests/Support.h"

namespace {

std::string Names()
{
    std::string names;
    for (const auto& server : Rows<_DBC_SERVER>()) names += (names.empty() ? "" : "|") + server.name;
    return names;
}

TEST(ServerList, BothDialectsFillTheTable)
{
    ASSERT_TRUE(LoadServerList(R"([{"autoId":1,"serverId":12,"serverName":"一区\t春风","status":2,"gateIp":"127.0.0.1",
        "gatePort":7000,"recharge":1,"zoneId":3,"zoneName":"东方","mergeSid":9}, // newest
        {"serverId":"13","serverName":2,"gateIp":"127.0.0.2","recharge":null},
        {"autoId":2,"serverId":"text","serverName":"faulty","gateIp":"127.0.0.3"}, {"serverId":14}, 7])",
                               ServerListFrom::Web));
    const auto* server = First<_DBC_SERVER>(&_DBC_SERVER::id, 12);
    ASSERT_TRUE(server);
    EXPECT_EQ(Names(), "一区 春风|2");
    EXPECT_EQ(server->ip + ":" + tostring(server->port) + server->areaName, "127.0.0.1:7000东方");
    EXPECT_EQ(server->state * 1000 + server->isIngot * 100 + server->areaId * 10 + server->mergeId, 2139);

    ASSERT_TRUE(
        LoadServerList(R"([{"num":5,"name":"五区","tel_ip":"10.0.0.1","cnc_ip":"","port":1,"areaid":1,"areaname":"",
        "lang":"","time":1,"sign":"","stop_pay":0,"status":0,"writestatus":0}])",
                       ServerListFrom::Platform));
    EXPECT_EQ(Names(), "五区");
    EXPECT_EQ(First<_DBC_SERVER>(&_DBC_SERVER::id, 5)->mergeId, 0);
}

TEST(ServerList, WhatIsNoListLeavesTheOldOne)
{
    ASSERT_TRUE(LoadServerTable(
        "INT\tINT\tSTRING\tINT\tSTRING\tINT\tINT\tINT\tSTRING\tINT\n-\n1\t1\told\t0\t\t0\t0\t0\t\t0\n"));
    for (const std::string& text : {std::string("<html>"), std::string(R"({"error":1})"), std::string(2000, '[')})
        EXPECT_FALSE(LoadServerList(text, ServerListFrom::Web)) << text;
    EXPECT_EQ(Names(), "old");
}

} // namespace
