// However the bytes of a connection are cut into chunks, the same messages come out.
#include "ClientNet/Source/Message.h"
#include "ClientNet/Source/ServerNet.h"
#include "Stage/Log.h"

namespace {

class Framer : public CJsonMsgGameNet {
public:
    Framer() { Accept(1); }
    int SetMsg(FLASH_MSG* message) override
    {
        messages.emplace_back(message->Packet(), message->TotalSize());
        g_FreeClientMsg(message);
        return 0;
    }

    std::vector<std::string> messages;
};

} // namespace

// The first byte of each chunk is the length of the next one.
extern "C" int LLVMFuzzerTestOneInput(const char* data, size_t size)
{
    stage::Log::ordinary(false);
    Framer whole, cut;
    std::string joined;
    bool going = true;
    for (std::string_view rest(data, size); !rest.empty();) {
        const std::string_view chunk = rest.substr(1, uint8_t(rest[0]));
        rest.remove_prefix(1 + chunk.size());
        joined += chunk;
        if (going && !chunk.empty()) going = cut.Recv(1, chunk.data(), chunk.size()) != 0;
    }
    if (!joined.empty()) whole.Recv(1, joined.data(), joined.size());
    if (whole.messages != cut.messages) std::abort();
    return 0;
}
