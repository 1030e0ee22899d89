// Every record, for whoever loads the tables. All others include the one they read.
#pragma once
#include "Engine/Base/Records/Core.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Login.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/Records/UI.h"
#include "Engine/Base/Records/World.h"

struct NoRecord {};
