// A table file of any bytes, in the text or the binary form: it loads or it is empty, and whatever it gives can be
// read.
#include "Engine/Base/Records/Sound.h"
#include "Stage/Log.h"

namespace {

constexpr auto kColumns = ColumnsOf<_DBC_SKILL_SOUND>();

} // namespace

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    stage::Log::ordinary(false);
    CDataBase table(1, "fuzz.txt", kColumns);
    if (!table.OpenFromMemory({reinterpret_cast<const char*>(data), size})) return table.GetRecordsNum();
    size_t length = 0;
    for (int line = 0; line < table.GetRecordsNum(); ++line) {
        const auto* row = Tables::As<_DBC_SKILL_SOUND>(table.Search_LineNum_EQU(line));
        length += std::strlen(row->folder.c_str()) + std::strlen(row->file.c_str());
        if (!table.Search_Index_EQU(table.Search_LineNum_EQU(line)->number)) std::abort();
    }
    return length == SIZE_MAX;
}
