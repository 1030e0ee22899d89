// Contests between servers, and the way there and back.
#pragma once

class CModCrossServer {
public:
    int Request_ClientAskCrossServer(int contest);
    int Request_ClientGetCrossServerWinerInfor();
    int Request_ClientGetCrossServerFactionName();
    int Request_ClientAskReturn();
    int Request_ClientSetKFSBKPosition(int post, const std::string& member);
};
CModCrossServer* ModCrossServer();
