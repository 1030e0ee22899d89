// Loads the data tables: a few at the start, the others on a thread of their own while the player logs in.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Engine/Base/Table.h"

class CDataBaseSystem : public tNode {
    KERNEL_CLASS(CDataBaseSystem)

    void Release() override { CloseAllDataBase(); }

    static void OpenEarly(); // what is installed already, before anything is downloaded
    static void OpenAllDataSync();
    static void LoadDataAnsync(std::function<void()> whenLoaded); // called on the game thread
    static bool IsAnsyncLoadOver();
    static bool IsAllLoadOver();

    // For code that takes the table from data; else Row<Record>(key).
    static const CDataBase* GetDataBase(int id);
    static const FIELD* GetTableDataByIndex(int table, int64_t key);

    static bool ReLoadData(int id, const std::string& text, const std::string& name); // a bad text leaves the old table
    static bool ClearTextInfo(int id);
    static void ClearAllAnsync();
    static void CloseAllDataBase();
};

// "#N" names a text of a table that no longer exists.
inline std::string_view TransTitleStr(std::string_view text) { return text.starts_with('#') ? "" : text; }
