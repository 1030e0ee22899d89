// The consignment market.
#pragma once

class CModConsign {};
CModConsign* ModConsign();
