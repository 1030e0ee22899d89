// Trade runs.
#pragma once

class CModPaoShang {};
CModPaoShang* ModPaoShang();
