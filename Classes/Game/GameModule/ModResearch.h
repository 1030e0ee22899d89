// Research.
#pragma once

class CModResearch {};
CModResearch* ModResearch();
