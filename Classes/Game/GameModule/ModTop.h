// Ranking lists.
#pragma once

class CModTop {};
CModTop* ModTop();
