// The account's characters on the chosen server, as the login reply lists them.
#pragma once
#include "Game/Object/RoleData.h"

struct SelectRoleInfo {
    int m_nID = 0;
    std::string m_szName;
    int m_nExtra = 0;
    int m_nSex = 0; // 0: male
    int m_nLevel = 1;
    int m_nJob = 0;
    int m_nRebirth = 0;
};

struct AccountRoles {
    static constexpr size_t kMost = 3;
    int user = 0;
    std::vector<SelectRoleInfo> roles;
    int64_t creating = 0; // above 0 until the answer comes; so long he waits for it, as GetMSTime counts
};
