// Contests between servers, and the way there and back.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

// Declarations may name these incomplete types, even by value or inside a vector reference. Code
// that defines or calls the handlers needs the full types.
struct CInterServiceModleInfo;
struct Skip;

class CModCrossServer : public CBaseModule {
public:
    void Init() override;

    int Request_ClientAskCrossServer(int contest);
    int Request_ClientGetCrossServerWinerInfor();
    int Request_ClientGetCrossServerFactionName();
    int Request_ClientAskReturn();
    int Request_ClientSetKFSBKPosition(int post, const std::string& member);

    // The Skip parameters hold the places of three values after role. The string_view arguments
    // own no text, so whatever must outlive the call has to be copied.
    void Handle_EnterCrossServer(std::string_view address, int port, std::string_view key, int user, int role, Skip,
                                 Skip, Skip);
    void Handle_ReturnNormalServer(std::string_view key, int user, int role);
    void Handle_ClientGetCrossServerWinerInfor(std::string_view guild,
                                               const std::vector<CInterServiceModleInfo>& winners);
    void Handle_ClientGetCrossServerFactionName(std::string_view guilds);
    void Handle_ClientGetSetPositionResult(int result);
};
CModCrossServer* ModCrossServer();
