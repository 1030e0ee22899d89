#include "ClientNet/Source/ModuleMgr.h"
#include "ClientNet/Source/ServerNet.h"
#include "Tests/Bench/Beside.h"

namespace {

struct Queued {
    ~Queued() { BaseModuleMgr()->ClearFlashMsg(); }
};

// 10,000 messages of 24 to 64 bytes become a queue; the reference only copies each into a block of its own.
void Framing(benchmark::State& state)
{
    constexpr int socket = 1;
    std::vector<size_t> lengths(10'000);
    for (size_t i = 0; i < lengths.size(); ++i) lengths[i] = 24 + i % 11 * 4;
    std::string stream;
    for (size_t length : lengths) {
        const uint32_t size = length - 4;
        stream.append(reinterpret_cast<const char*>(&size), 4).append(size, '\0');
    }
    CServerNet net;
    net.Accept(socket);
    const auto frame = [&] {
        net.Recv(socket, stream.data(), stream.size());
        return Queued();
    };
    const auto copy = [&] {
        std::vector<std::unique_ptr<char[]>> blocks(lengths.size());
        const char* from = stream.data();
        for (size_t i = 0; i < lengths.size(); from += lengths[i++]) {
            blocks[i].reset(new char[lengths[i]]);
            std::memcpy(blocks[i].get(), from, lengths[i]);
        }
        return blocks;
    };
    Beside(state, frame, copy);
}
BENCHMARK(Framing)->UseManualTime()->Unit(benchmark::kMicrosecond);

} // namespace
