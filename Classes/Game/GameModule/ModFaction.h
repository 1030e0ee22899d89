// Guilds and the castle they fight for.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

struct GuildEvent;
struct strResponseSBKInfo;
struct strSBKBaseInfo;
struct strSbkDefendInfo;
struct strTaxing;

class CModFaction : public CBaseModule {
public:
    void Init() override;

    int Request_EventRecord(int page, int lines);

    void Handle_EventRecord(int page, int pages, int records, const std::vector<GuildEvent>& events);

    // Records
    void HandleSBKInfo(const strResponseSBKInfo&);
    void HandleSBKBaseInfo(const strSBKBaseInfo&);
    void HandleSBKDefendInfo(const strSbkDefendInfo&);
    void HandleTaxingInfo(const strTaxing&);
};
CModFaction* ModFaction();
