// Where the player plays and as whom. It outlives his character: after a lost connection the client comes back with it.
#pragma once

struct LoginData {
    // The chosen server.
    static inline std::string s_LoginIP;
    static inline int s_LoginPort = 0, s_nLoginServerID = 0, s_nCombineServerID = 0;

    static inline std::string s_UserName, s_Password;   // as typed; without them the platform's account counts
    static inline std::string s_szGameUser, s_szUserID; // that one, with its channel and without
    static inline std::string s_szKey;                  // signs the login with it, at this time
    static inline int s_nTime = 0;
    static inline bool s_FirstLogin = true;
    static inline bool s_bPaid = false; // while he was in no world: there he asks for it

    // The way back.
    static inline int m_nReloginUID = 0, m_nSelectRoleID = 0;
    static inline std::atomic<bool> m_bAutoLogin = false;  // it is being tried
    static inline std::atomic<int> testNum = 0;            // so many times
    static inline std::atomic<int64_t> s_LastAutoTime = 0; // the last time then, as GetMSTime counts
    static inline bool m_IsReLogin = false;                // the scene comes again, without the loading window
};
