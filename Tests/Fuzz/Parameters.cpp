// Parameters of any bytes, read by a format of the command list: what can be read is written and read again the same.
#include "ClientNet/Source/Wire.h"
#include "Stage/Log.h"
#include "Tests/ClientNet/Messages.h"

#include <fstream>

namespace {

std::vector<std::string> Formats()
{
    std::vector<std::string> formats;
    std::ifstream file(SOURCE "LocalServer/Commands.txt");
    for (std::string line; std::getline(file, line);) {
        if (line.starts_with('#')) continue;
        std::istringstream words(line);
        for (std::string word; words >> word;)
            if (word.starts_with('%')) formats.push_back("%[" + word + "]"); // as a list it can be read whole
    }
    return formats;
}

std::string Read(std::string_view parameters, const char* format, CJSON& rows)
{
    const Arrived message(0, 0, 1, parameters);
    FLASH_MSG again;
    Skip whole;
    const bool read = message.GetCMD(format, &rows);
    if (read != bool(message.GetCMD(format, &whole))) std::abort();
    return read && again.SetCMD(1, format, &rows) ? Parameters(again) : "";
}

} // namespace

// The first two bytes pick the format.
extern "C" int LLVMFuzzerTestOneInput(const char* data, size_t size)
{
    static const auto formats = Formats();
    StartModules();
    if (size < 2 || size > 60'000) return 0;
    const std::string& format = formats[(uint8_t(data[0]) * 256 + uint8_t(data[1])) % formats.size()];
    CJSON first, second;
    const std::string once = Read({data + 2, size - 2}, format.c_str(), first);
    if (!once.empty() && Read(once, format.c_str(), second) != once) std::abort();
    return 0;
}
