// How files arrive.
#pragma once

class AssetsManager {
public:
    static bool requestEx(const std::string& address, std::string& body); // waits for the answer
};
