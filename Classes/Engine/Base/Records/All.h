// Every record, for whoever loads the tables. All others include the one they read.
#pragma once
#include "Engine/Base/Records/Core.h"

struct NoRecord {};
