// Guilds and the castle they fight for.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

struct strResponseSBKInfo;
struct strSBKBaseInfo;
struct strSbkDefendInfo;
struct strTaxing;

class CModFaction : public CBaseModule {
public:
    void Init() override;

    // Records
    void HandleSBKInfo(const strResponseSBKInfo&);
    void HandleSBKBaseInfo(const strSBKBaseInfo&);
    void HandleSBKDefendInfo(const strSbkDefendInfo&);
    void HandleTaxingInfo(const strTaxing&);
};
CModFaction* ModFaction();
