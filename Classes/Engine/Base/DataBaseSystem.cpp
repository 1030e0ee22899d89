#include "DataBaseSystem.h"

#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/Cipher.h"
#include "Engine/Base/Records/All.h"
#include "Engine/Base/ResourceProvider.h"
#include "Engine/Base/TimeSystem.h"
#include "Stage/Log.h"

KERNEL_RECORD(CDataBaseSystem, tNode)

const CDataBase* Tables::loaded[std::size(Tables::kPlaces)] = {};

namespace {

using Tables::Background, Tables::Start, Tables::Unkeyed;

constexpr size_t kCount = std::size(Tables::kPlaces);

template <class Record> constexpr auto kColumns = ColumnsOf<Record>();

struct Entry {
    int id;
    const char *file, *folder;
    std::span<const FIELD_TYPE> columns;
    int when;
};

constexpr Entry kCatalogue[] = {
#define TABLE(id, name, file, folder, record, when) {id, file, #folder, kColumns<record>, when},
#include "TableList.inl"
#undef TABLE
};

bool InBackground(size_t place) { return (kCatalogue[place].when & Background) != 0; }

using Loaded = std::unique_ptr<const CDataBase>;

struct State {
    Loaded tables[kCount];
    bool given[kCount] = {};      // its text came from elsewhere: the file no longer counts
    std::vector<Loaded> replaced; // items, controls and the world hold rows of them
    bool syncLoaded = false, ansyncLoaded = false;
    int run = 0; // of the background load; what an earlier one brings is dropped
    std::jthread loader;
};

State& state()
{
    static auto& one = *new State;
    return one;
}

// The list of servers is the one table that is replaced in play; nobody holds its rows.
void Put(size_t place, Loaded table)
{
    Loaded& current = state().tables[place];
    Tables::loaded[place] = table.get();
    std::swap(current, table);
    if (table && kCatalogue[place].id != TBL_server) state().replaced.push_back(std::move(table));
}

Loaded Open(const Entry& entry)
{
    std::string bytes = CResourceProvider::loadResource(entry.file, entry.folder);
    if (bytes.empty() || !DeEncryptText(bytes)) return nullptr;
    const auto keys = entry.when & Unkeyed ? CDataBase::Unkeyed : CDataBase::Keyed;
    auto table = std::make_unique<CDataBase>(entry.id, entry.file, entry.columns, keys);
    return table->OpenFromMemory(std::move(bytes)) ? std::move(table) : nullptr;
}

void OpenSync(bool missingIsWrong)
{
    for (size_t place = 0; place < kCount; ++place) {
        if (InBackground(place) || state().given[place]) continue;
        if (Loaded table = Open(kCatalogue[place]))
            Put(place, std::move(table));
        else if (missingIsWrong)
            stage::Log::line("****************** not open sync txt = %s ", kCatalogue[place].file);
    }
}

std::vector<std::pair<size_t, Loaded>> OpenAnsync(const std::stop_token& stop)
{
    const int64_t start = GetMSTime();
    stage::Log::line("****************** start load ansync table ******** ");
    std::vector<std::pair<size_t, Loaded>> tables;
    for (size_t place = 0; place < kCount && !stop.stop_requested(); ++place) {
        if (!InBackground(place)) continue;
        if (Loaded table = Open(kCatalogue[place]))
            tables.emplace_back(place, std::move(table));
        else
            stage::Log::line("****************** not open ansync txt = %s ", kCatalogue[place].file);
    }
    stage::Log::line("****************** end load ansync table ******** time = %d ", int(GetMSTime() - start));
    return tables;
}

std::optional<size_t> PlaceOf(int id)
{
    const auto* entry = std::ranges::lower_bound(kCatalogue, id, {}, &Entry::id);
    if (entry == std::end(kCatalogue) || entry->id != id) return std::nullopt;
    return entry - kCatalogue;
}

void ClearSet(bool background)
{
    for (size_t place = 0; place < kCount; ++place) {
        if (InBackground(place) != background) continue;
        Put(place, nullptr);
        state().given[place] = false;
    }
}

} // namespace

void CDataBaseSystem::OpenEarly() { OpenSync(false); }

void CDataBaseSystem::OpenAllDataSync()
{
    stage::Log::line("****************** start load sync table ******** ");
    OpenSync(true);
    state().syncLoaded = true;
    stage::Log::line("****************** end load sync table ******** ");
}

void CDataBaseSystem::LoadDataAnsync(std::function<void()> whenLoaded)
{
    state().ansyncLoaded = false;
    const int run = ++state().run;
    state().loader = std::jthread([run, whenLoaded = std::move(whenLoaded)](const std::stop_token& stop) {
        auto tables = std::make_shared<std::vector<std::pair<size_t, Loaded>>>(OpenAnsync(stop));
        GetCallBackFunctionMgr()->AddCallBackInfo([run, tables, whenLoaded] {
            if (run != state().run) return;
            for (auto& [place, table] : *tables)
                if (!state().given[place]) Put(place, std::move(table));
            state().ansyncLoaded = true;
            if (whenLoaded) whenLoaded();
        });
    });
}

bool CDataBaseSystem::IsAnsyncLoadOver() { return state().ansyncLoaded; }
bool CDataBaseSystem::IsAllLoadOver() { return state().syncLoaded && state().ansyncLoaded; }

const CDataBase* CDataBaseSystem::GetDataBase(int id)
{
    const auto place = PlaceOf(id);
    const bool background = place && InBackground(*place);
    const CDataBase* table = place ? Tables::loaded[*place] : nullptr;
    if (!table && id > 0 && (background ? state().ansyncLoaded : state().syncLoaded))
        stage::Log::line("********************** the %s data not find table id = %d", background ? "Ansync" : "sync",
                         id);
    return table;
}

const FIELD* CDataBaseSystem::GetTableDataByIndex(int table, int64_t key)
{
    const CDataBase* found = GetDataBase(table);
    return found ? found->Search_Index_EQU(key) : nullptr;
}

bool CDataBaseSystem::ReLoadData(int id, const std::string& text, const std::string& name)
{
    const auto place = PlaceOf(id);
    if (!place) {
        stage::Log::error("***********Reload cant clear table:%d", id);
        return false;
    }
    const Entry& entry = kCatalogue[*place];
    const auto keys = entry.when & Unkeyed ? CDataBase::Unkeyed : CDataBase::Keyed;
    auto table = std::make_unique<CDataBase>(id, name, entry.columns, keys);
    if (!table->OpenFromMemory(text)) {
        stage::Log::error("***********Reload load table:%d", id);
        return false;
    }
    Put(*place, std::move(table));
    state().given[*place] = true;
    return true;
}

bool CDataBaseSystem::ClearTextInfo(int id)
{
    const auto place = PlaceOf(id);
    if (!place || !Tables::loaded[*place]) return false;
    Put(*place, nullptr);
    return true;
}

void CDataBaseSystem::ClearAllAnsync()
{
    if (!state().ansyncLoaded) {
        stage::Log::line("***************** not load ansync finish ***********************");
        return;
    }
    state().ansyncLoaded = false;
    ClearSet(true);
}

void CDataBaseSystem::CloseAllDataBase()
{
    ++state().run;
    state().loader = {}; // stops and joins it
    state().syncLoaded = state().ansyncLoaded = false;
    ClearSet(false);
    ClearSet(true);
}
