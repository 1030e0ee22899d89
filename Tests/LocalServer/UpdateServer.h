// The update server of this machine, for one test.
#pragma once

#include "LocalServer.h"

class UpdateServer : LocalServer {
public:
    // Serves the game files in source; options are those of UpdateServer.py.
    UpdateServer(const std::string& source, const std::string& served, std::vector<std::string> options = {});

    const std::string& Address() const { return m_address; }
    const std::string& SafeAddress() const { return m_safeAddress; } // its certificate: served + ".pem"
    std::string Asked() { return ReadRest(); }                       // the requests since the last call, a line each

    // How a path misbehaves from now on, such as "stop=1000"; with a text, what it holds.
    void Put(const std::string& path, const std::string& habit = "", const std::string& content = "");

private:
    std::string m_address, m_safeAddress;
};
