/*
 * Opens the tables of a catalogue made from TableList.inl and publishes each through one pointer,
 * which both Tables::Of and GetDataBase read. Start tables are opened on the caller's thread.
 * Background tables are built by a loader thread, and a callback that runs in the Tick of the
 * callback manager puts them in place, so they can't be found before that. The state and the
 * pointers have no lock: whoever changes them must be on the thread that runs Tick.
 */
#include "DataBaseSystem.h"

#include "AllRecords.h"
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/Cipher.h"
#include "Engine/Base/ResourceProvider.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Base/TimeSystem.h"
#include "Stage/Log.h"

KERNEL_RECORD(CDataBaseSystem, tNode)

#define TABLE(id, name, file, folder, record, when) struct record;
#include "TableList.inl"
#undef TABLE

namespace {

enum WHEN { Start, Background };

// What is needed to open a table without knowing its record type. The field loaded points to the
// variable of that type, so a search by id and Tables::Of find the same table.
struct Entry {
    int id;
    const char *file, *folder;
    WHEN when;
    const CDataBase** loaded;
    std::span<const FIELD_TYPE> columns = {};
    CDataBase::KEYS keys = CDataBase::Keyed;
    size_t sought = 0;
};

template <class Record> const CDataBase* loaded = nullptr;
template <class Record> constexpr auto kColumns = ColumnsOf<Record>();

// What the record says, if it is written. Only this file sees all of them, so only here the answer is always the same.
template <class Record> constexpr Entry EntryOf(int id, const char* file, const char* folder, WHEN when)
{
    Entry entry{id, file, folder, when, &loaded<Record>};
    // A record that is declared but not defined has no size. Its entry then keeps the defaults: no
    // columns, keyed, sought 0.
    if constexpr (requires { sizeof(Record); }) {
        entry.columns = kColumns<Record>;
        entry.keys = kHasKey<Record> ? CDataBase::Keyed : CDataBase::Unkeyed;
        entry.sought = SoughtFrom<Record>();
    }
    return entry;
}

// PlaceOf searches this by halves, so TableList.inl must be in ascending order of id; an entry out
// of order might not be found.
constexpr Entry kCatalogue[] = {
#define TABLE(id, name, file, folder, record, when) EntryOf<record>(id, file, #folder, when),
#include "TableList.inl"
#undef TABLE
};
constexpr size_t kCount = std::size(kCatalogue);

bool InBackground(size_t place) { return kCatalogue[place].when == Background; }

using Loaded = std::unique_ptr<const CDataBase>;

// The loader thread doesn't touch this: it has its own copy of the run number and hands its tables
// over through the callback queue.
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
    *kCatalogue[place].loaded = table.get();
    // After the swap, table holds the old one. It moves to replaced, which is never emptied here,
    // so rows that others hold stay valid even when a table is cleared. The old list of servers is
    // freed at the end of this function instead.
    std::swap(current, table);
    if (table && kCatalogue[place].id != TBL_server) state().replaced.push_back(std::move(table));
}

Loaded Open(const Entry& entry)
{
    std::string bytes = CResourceProvider::loadResource(entry.file, entry.folder);
    if (bytes.empty() || !DeEncryptText(bytes)) return nullptr;
    auto table = std::make_unique<CDataBase>(entry.id, entry.file, entry.columns, entry.keys, entry.sought);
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
    // A stop is noticed between two tables, so whoever joins the thread waits at most for the one
    // being opened.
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

template <class Record> const CDataBase* Tables::Of() { return loaded<Record>; }
#define TABLE(id, name, file, folder, record, when) template const CDataBase* Tables::Of<record>();
#include "TableList.inl"
#undef TABLE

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
    // Raised before the old loader is replaced. If a second load starts during the first, the runs
    // are 1 and 2; the callback of the first still comes, finds 2 and drops its tables. The
    // assignment below also stops and joins the old thread, after the new one has started.
    const int run = ++state().run;
    state().loader = std::jthread([run, whenLoaded = std::move(whenLoaded)](const std::stop_token& stop) {
        // Shared, because std::function must be able to copy its callable and the tables in the
        // vector can't be copied.
        auto tables = std::make_shared<std::vector<std::pair<size_t, Loaded>>>(OpenAnsync(stop));
        GetCallBackFunctionMgr()->AddCallBackInfo([run, tables, whenLoaded] {
            if (run != state().run) return;
            for (auto& [place, table] : *tables)
                if (!state().given[place]) Put(place, std::move(table));
            // Set before whenLoaded is called, so that it already finds the load over and the
            // tables in place.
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
    const CDataBase* table = place ? *kCatalogue[*place].loaded : nullptr;
    // A missing table is logged only once the load of its set is over; before that, null is the
    // normal answer. Ids of 0 and below are never logged.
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
    auto table = std::make_unique<CDataBase>(id, name, entry.columns, entry.keys, entry.sought);
    // The new table is parsed completely before Put touches the old one. The text is taken as it
    // comes, without the deciphering that Open does.
    if (!table->OpenFromMemory(text)) {
        stage::Log::error("***********Reload load table:%d", id);
        return false;
    }
    // From here on given is set, so neither OpenSync nor a background load that is still under way
    // puts the file's table over this one.
    Put(*place, std::move(table));
    state().given[*place] = true;
    return true;
}

bool CDataBaseSystem::ClearTextInfo(int id)
{
    const auto place = PlaceOf(id);
    if (!place || !*kCatalogue[*place].loaded) return false;
    Put(*place, nullptr);
    return true;
}

void CDataBaseSystem::ClearAllAnsync()
{
    // While a load is under way nothing is cleared, since its callback would put the tables back
    // afterwards.
    if (!state().ansyncLoaded) {
        stage::Log::line("***************** not load ansync finish ***********************");
        return;
    }
    state().ansyncLoaded = false;
    ClearSet(true);
}

void CDataBaseSystem::CloseAllDataBase()
{
    // Raised first, because a callback may already be in the queue and would otherwise fill the
    // tables again after the closing. The loader is joined before anything is cleared.
    ++state().run;
    state().loader = {}; // stops and joins it
    state().syncLoaded = state().ansyncLoaded = false;
    ClearSet(false);
    ClearSet(true);
}
