// Flowers for other players.
#pragma once

class CModSendFlower {};
CModSendFlower* ModSendFlower();
