/*
 * Keeps one shared text of timed scopes: an object appends its record when it is made and takes it
 * out, or fills in its time, when it ends. What stands in the text is therefore the chain of open
 * scopes and, unless only names are kept, the slow ones that have closed. Scopes have to end in
 * reverse order, because taking a record out cuts the text back to where that record began.
 */
#include "ExcuteTime.h"

#include "Engine/Base/Text.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

namespace {

constexpr size_t kMost = 4 << 20;
constexpr int kTimeWidth = 11, kUsualDelay = 200;
constexpr size_t kLongestPiece = 1023;

struct Book {
    std::atomic<bool> open = false;
    std::thread::id thread;
    bool simple = true;
    int delay = kUsualDelay, depth = 0;
    std::string text;
};

Book& book()
{
    // Not destroyed at exit, so scopes that close late still find it.
    static auto& one = *new Book;
    return one;
}

int64_t Microseconds()
{
    using namespace std::chrono;
    return duration_cast<microseconds>(steady_clock::now().time_since_epoch()).count();
}

} // namespace

ExcuteTime::ExcuteTime(const char* name, int line)
{
    Book& b = book();
    if (!b.open || std::this_thread::get_id() != b.thread) return;
    std::string record = std::string(name) + "\n";
    if (!b.simple) {
        const std::string head = std::string(b.depth + 1, '\t') + name + "\t" + tostring(line) + "\t";
        m_time = b.text.size() + head.size();
        record = head + std::string(kTimeWidth, ' ') + "\n";
    }
    // m_kind is still Silent here, so the destructor touches neither text nor depth.
    if (b.text.size() + record.size() > kMost) return; // what does not fit is left out
    m_kind = b.simple ? Name : Time;
    m_start = b.text.size();
    m_began = Microseconds();
    b.depth += m_kind == Time;
    b.text += record;
}

ExcuteTime::~ExcuteTime()
{
    Book& b = book();
    // Comes before the early returns, and goes by the kind this scope was opened with, so depth
    // stays balanced when the mode changes in between.
    b.depth -= m_kind == Time;
    if (m_kind == Silent || b.text.size() < m_start) return;
    if (std::uncaught_exceptions() > 0) return; // the report is to show where it happened
    const int64_t took = Microseconds() - m_began;
    // With a delay of 200, a scope of 150 microseconds is cut off together with whatever was
    // written after its start.
    if (m_kind == Name || took < b.delay)
        b.text.resize(m_start);
    else
        b.text.replace(m_time, kTimeWidth, tostring(took, kTimeWidth, ' '));
}

void ExcuteTime::InitThread() { book().thread = std::this_thread::get_id(); }
void ExcuteTime::SetPrintLog(bool on) { book().open = on; }
void ExcuteTime::SetSimpleStack(bool on) { book().simple = on; }
void ExcuteTime::SetdelayTime(int microseconds) { book().delay = microseconds > 0 ? microseconds : kUsualDelay; }

void ExcuteTime::Print()
{
    std::string_view rest = book().text;
    while (rest.size() > kLongestPiece) {
        size_t end = rest.rfind('\n', kLongestPiece - 1);
        // A line longer than a piece is not split but goes out whole.
        if (end == rest.npos) end = rest.find('\n');
        if (end == rest.npos) break;
        stage::Log::text(rest.substr(0, end));
        rest.remove_prefix(end + 1);
    }
    if (!rest.empty()) stage::Log::text(rest);
}

void ExcuteTime::Dump(const std::string& file)
{
    stage::Files::replace(stage::Files::writable() + file, book().text + "\n");
}

void ExcuteTime::Report()
{
    book().open = false;
    Print();
    Dump("dump.txt");
    book().text.clear();
}
