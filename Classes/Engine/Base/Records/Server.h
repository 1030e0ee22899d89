// The list of servers, which is replaced while the game runs.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_SERVER {
    Int index; // place in the publisher's list
    Int id;
    Text name;
    Int state; // 0 new, 2 under maintenance
    Text ip;
    Int port;
    Int isIngot;
    Int areaId;
    Text areaName;
    Int mergeId; // the server it was merged into
};
