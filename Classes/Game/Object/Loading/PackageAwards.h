// What the player gets for having all resources, and how long the offer for newcomers stands.
#pragma once
#include "Game/Object/RoleData.h"

struct PackageAwards {
    static constexpr int kAllResources = 1;

    std::string finished, taken; // a bit for each package
    int leftTime = -1;           // of the offer; before the server has told it: -1
    bool isNewcomer = false;

    static bool Has(const std::string& packages, int n)
    {
        return n >= 0 && size_t(n / 8) < packages.size() && (packages[size_t(n / 8)] >> n % 8 & 1) != 0;
    }
};

bool IsPackageAwarded(int package);
bool IsPackageAwardReady(); // everything is here, and nothing was taken for it
bool IsPackageAwardTaken();
