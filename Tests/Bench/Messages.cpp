#include "ClientNet/Source/CommandTable.h"
#include "Tests/Bench/Beside.h"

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

// The same by hand, for this one row.
struct ByHand {
    template <class T> void Put(const T& value)
    {
        std::memcpy(bytes + std::exchange(size, size + sizeof(T)), &value, sizeof(T));
    }
    template <class T> T Take()
    {
        T value;
        std::memcpy(&value, bytes + std::exchange(at, at + sizeof(T)), sizeof(T));
        return value;
    }

    void Write(const std::vector<Item>& items)
    {
        Put(int(items.size()));
        for (const Item& item : items) {
            Put(item.id), Put(item.type), Put(item.count), Put(int(item.name.size()));
            std::memcpy(bytes + size, item.name.c_str(), item.name.size() + 1);
            size += (item.name.size() & ~3) + 4;
            Put(item.price), Put(int(item.bound)), Put(int(item.place)), Put(item.worth);
        }
    }
    std::vector<Item> Read()
    {
        std::vector<Item> items(Take<int>());
        for (Item& item : items) {
            item.id = Take<int64_t>(), item.type = Take<int>(), item.count = Take<int>();
            const int length = Take<int>();
            item.name = GBKToUtf8(std::string(bytes + at, length), Coding::UTF8);
            at += (length & ~3) + 4;
            item.price = Take<int>(), item.bound = Take<int>(), item.place = Take<int>(), item.worth = Take<double>();
        }
        return items;
    }

    char* const bytes;
    size_t size = 0, at = 0;
};

// 50 rows of mixed values, written from structs and read into structs.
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
    const auto byHand = [&] {
        char staged[50240];
        ByHand out{staged};
        out.Write(items);
        FLASH_MSG message;
        message.AllocData(out.size);
        std::memcpy(message.Data(), staged, out.size);
        return ByHand{message.Data()}.Read();
    };
    static const bool started = (BaseModuleMgr()->Init(), true);
    (void)started;
    Beside(state, byFormat, byHand);
}
BENCHMARK(Rows)->UseManualTime()->Unit(benchmark::kMicrosecond);

} // namespace
