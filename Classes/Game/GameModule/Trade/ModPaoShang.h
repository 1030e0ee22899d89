// Trade runs. No window asks for them yet, and only the server knows what the values mean.
#pragma once

class CModPaoShang {
public:
    int Request_GetPaoShangInfo(int value1, int value2);
    int Request_BuyItem(int value1, int value2, int value3, int value4);
    int Request_SaleItem(int value1, int value2, int value3, int value4);
};
CModPaoShang* ModPaoShang();
