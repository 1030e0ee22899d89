// One of the servers in LocalServer, in its own process. One that ends by itself fails the running test.
#pragma once

class LocalServer {
public:
    LocalServer(const LocalServer&) = delete;

protected:
    LocalServer(const std::vector<std::string>& command); // a module in LocalServer and its arguments
    ~LocalServer();

    void Say(const std::string& line); // over its input
    std::string ReadAddress();         // as long as it takes; a server that ends without one ends the test, too
    std::string ReadLine();            // waits a minute for it
    bool HasLine();                    // doesn't wait
    std::string ReadRest();            // what it has said by now

private:
    bool ReadMore(int milliseconds);

    int m_process = -1, m_input = -1, m_output = -1;
    std::string m_read;
};
