// A GBK table of 20,000 rows and 12 columns: loading it beside iconv and a search for its cells, finding rows in it
// beside a hash map.
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/Records/Sound.h"
#include "Engine/Base/TableNames.h"
#include "Tests/Bench/Beside.h"

#include <iconv.h>

namespace {

constexpr int kRows = 20'000;

const std::string& Bytes()
{
    static const std::string bytes = [] {
        std::string text = "INT\tSTRING\tSTRING\tINT\tINT\tINT\tINT\tINT\tINT\tFLOAT\tSTRING\tINT\n";
        text += "id\tfolder\tfile\ta\tb\tc\td\te\tf\tg\th\ti\n";
        for (int row = 0; row < kRows; ++row)
            text +=
                std::to_string(row * 7) + "\t\xB3\xA4\xBD\xA3" + std::to_string(row) +
                "\tArtRes/icon/item.png\t1\t35\t1200\t0\t2\t-1\t0.5\t\xD2\xBB\xB0\xD1\xB7\xE6\xC0\xFB\xB5\xC4\xBD\xA3"
                "\t99\n";
        return text;
    }();
    return bytes;
}

struct Record { // the same twelve columns
    int id;
    std::string folder, file;
    int numbers[6];
    float real;
    std::string text;
    int last;
};

std::vector<int> RandomIds()
{
    std::mt19937 random(1);
    std::vector<int> ids(kRows);
    for (int& id : ids) id = int(random() % kRows) * 7;
    return ids;
}

// The reference converts the same bytes and notes the place of every tab and line end.
void LoadTable(benchmark::State& state)
{
    const iconv_t converter = iconv_open("UTF-8", "GBK");
    const auto load = [] {
        auto table = std::make_unique<CDataBase>(1, "bench.txt");
        table->OpenFromMemory(Bytes());
        return table;
    };
    const auto convert = [&] {
        std::string bytes = Bytes(), text(bytes.size() * 2, '\0');
        char *from = bytes.data(), *to = text.data();
        size_t left = bytes.size(), space = text.size();
        iconv(converter, &from, &left, &to, &space);
        std::vector<uint32_t> places;
        for (const char* at = text.data(); at != to; ++at)
            if (*at == '\t' || *at == '\n') places.push_back(uint32_t(at - text.data()));
        return std::pair(std::move(text), std::move(places));
    };
    Beside(state, load, convert);
    iconv_close(converter);
}
BENCHMARK(LoadTable)->UseManualTime()->Unit(benchmark::kMicrosecond);

void FindRow(benchmark::State& state)
{
    CDataBaseSystem::ReLoadData(TBL_skillsound, Bytes(), "bench.txt");
    std::unordered_map<int, Record> rows;
    for (int row = 0; row < kRows; ++row)
        rows[row * 7] = {row * 7, "folder", "ArtRes/icon/item.png", {}, 0.5F, "text", 99};
    const std::vector<int> ids = RandomIds();
    const auto row = [&] {
        for (const int id : ids) benchmark::DoNotOptimize(Row<_DBC_SKILL_SOUND>(id)->folder.value);
        return 0;
    };
    const auto find = [&] {
        for (const int id : ids) benchmark::DoNotOptimize(rows.find(id)->second.folder.data());
        return 0;
    };
    Beside(state, row, find);
}
BENCHMARK(FindRow)->UseManualTime()->Unit(benchmark::kMicrosecond);

} // namespace
