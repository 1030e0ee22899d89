#include "ClientNet/Source/CommandTable.h"
#include "Tests/Bench/Beside.h"

#include <Items.pb.h>

namespace {

constexpr auto kFormat = "%[%l%d%d%s%d%b%t%F]";

struct Item {
    int64_t id = 0;
    int type = 0, count = 0;
    std::string name;
    int price = 0;
    uint8_t bound = 0;
    short place = 0;
    double worth = 0;
};

// 50 rows of mixed values, written from structs and read into structs, as Protocol Buffers do it.
void Rows(benchmark::State& state)
{
    const std::vector<Item> items(50, {1 << 20, 3001, 7, "木剑", 500, 1, 12, 0.5});
    const auto byFormat = [&] {
        FLASH_MSG message;
        std::vector<Item> read;
        message.SetCMD(CMD_NetMsg, kFormat, items);
        message.GetCMD(kFormat, &read);
        return read;
    };
    const auto byProtocolBuffers = [&] {
        bench::Items out, in;
        for (const Item& item : items) {
            bench::Item& row = *out.add_items();
            row.set_id(item.id), row.set_type(item.type), row.set_count(item.count), row.set_name(item.name);
            row.set_price(item.price), row.set_bound(item.bound), row.set_place(item.place), row.set_worth(item.worth);
        }
        in.ParseFromString(out.SerializeAsString());
        std::vector<Item> read;
        for (const bench::Item& row : in.items())
            read.push_back({row.id(), row.type(), row.count(), row.name(), row.price(), uint8_t(row.bound()),
                            short(row.place()), row.worth()});
        return read;
    };
    static const bool started = (BaseModuleMgr()->Init(), true);
    (void)started;
    Beside(state, byFormat, byProtocolBuffers);
}
BENCHMARK(Rows)->UseManualTime()->Unit(benchmark::kMicrosecond);

} // namespace
