#include "Engine/Load/Fetch.h"

#include "Engine/Load/DiskSpace.h"
#include "Engine/Load/Package.h"
#include "Stage/File.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Log.h"

#include <curl/curl.h>
#include <filesystem>
#include <unistd.h>

using namespace stage;
using namespace std::chrono_literals;

namespace {

constexpr auto kWholeText = 30s;
constexpr size_t kLongestText = 16 << 20;
constexpr int64_t kLargestFile = 32 << 20, kLargestArchive = 1 << 30;
constexpr long kBuffer = 256 << 10;

constexpr long kOk = 200, kPart = 206, kNotFound = 404, kNoSuchRange = 416;

// What an address can't hold goes as its number. A "%" that stands for one already stays.
std::string Encode(std::string_view address)
{
    std::string encoded;
    for (size_t i = 0; i < address.size(); ++i) {
        const char c = address[i];
        const bool number = c == '%' && i + 2 < address.size() && std::isxdigit(uint8_t(address[i + 1])) &&
                            std::isxdigit(uint8_t(address[i + 2]));
        if (number || (c > ' ' && c < 127 && !std::strchr("\"#%<>\\^`{|}", c))) {
            encoded += c;
            continue;
        }
        char bytes[4];
        std::snprintf(bytes, sizeof bytes, "%%%02X", uint8_t(c));
        encoded += bytes;
    }
    return encoded;
}

// A request on the connection that its thread keeps.
class Request {
public:
    Request(const std::string& address, std::chrono::milliseconds connect, const std::stop_token& stop) : m_stop(stop)
    {
        thread_local const std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> kept(curl_easy_init(),
                                                                                    curl_easy_cleanup);
        m_curl = kept.get();
        curl_easy_reset(m_curl);
        Set(CURLOPT_URL, Encode(address).c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_QUICK_EXIT, 1L); // the end doesn't wait for a name to be found
        Set(CURLOPT_BUFFERSIZE, kBuffer);
        Set(CURLOPT_CONNECTTIMEOUT_MS, long(connect.count()));
        Set(CURLOPT_NOPROGRESS, 0L);
        Set(CURLOPT_XFERINFOFUNCTION, &Request::Watch);
        Set(CURLOPT_XFERINFODATA, this);
        Set(CURLOPT_WRITEFUNCTION, &Request::Write);
        Set(CURLOPT_WRITEDATA, this);
        std::string& own = AssetsManager::s_Certificates;
        curl_blob certificates{own.data(), own.size(), CURL_BLOB_NOCOPY};
        if (!own.empty()) Set(CURLOPT_CAINFO_BLOB, &certificates);
    }
    virtual ~Request() = default;

    template <class T> void Set(CURLoption option, T value) { curl_easy_setopt(m_curl, option, value); }

    CURLcode Run()
    {
        m_moved = std::chrono::steady_clock::now();
        const CURLcode result = curl_easy_perform(m_curl);
        curl_easy_getinfo(m_curl, CURLINFO_RESPONSE_CODE, &m_status);
        if (result == CURLE_PEER_FAILED_VERIFICATION) // after an empty battery none is valid; a hotel shows its own
            Host::alert("", "无法安全连接，请检查手机的日期和时间，以及网络是否需要登录！");
        return result;
    }

    long Status() const { return m_status; }
    std::string Header(const char* name) const
    {
        curl_header* header;
        const bool found = curl_easy_header(m_curl, name, 0, CURLH_HEADER, -1, &header) == CURLHE_OK;
        return found ? header->value : "";
    }

protected:
    virtual bool Take(std::string_view data) { return true; }
    virtual void Progress(int64_t received, int64_t total) {}

    CURL* m_curl;
    long m_status = 0;

private:
    static size_t Write(char* data, size_t size, size_t count, void* self)
    {
        auto& request = *static_cast<Request*>(self);
        curl_easy_getinfo(request.m_curl, CURLINFO_RESPONSE_CODE, &request.m_status);
        return request.Take({data, size * count}) ? size * count : 0;
    }

    // Called at least once a second. Until it is connected, the connection's own limit counts.
    static int Watch(void* self, curl_off_t total, curl_off_t received, curl_off_t, curl_off_t)
    {
        auto& request = *static_cast<Request*>(self);
        const auto now = std::chrono::steady_clock::now();
        curl_off_t connected = 0;
        curl_easy_getinfo(request.m_curl, CURLINFO_PRETRANSFER_TIME_T, &connected);
        if (std::exchange(request.m_received, received) != received || !connected) request.m_moved = now;
        request.Progress(received, total);
        return request.m_stop.stop_requested() ||
               now - request.m_moved > std::chrono::milliseconds(AssetsManager::s_nSilence);
    }

    const std::stop_token m_stop;
    curl_off_t m_received = 0;
    std::chrono::steady_clock::time_point m_moved;
};

class TextRequest : public Request {
public:
    TextRequest(const std::string& address, std::chrono::milliseconds connect, const std::stop_token& stop)
        : Request(address, connect, stop)
    {
        Set(CURLOPT_TIMEOUT_MS, long(std::chrono::milliseconds(kWholeText).count()));
    }

    std::string text;

private:
    bool Take(std::string_view data) override
    {
        text += data;
        return text.size() <= kLongestText;
    }
};

bool Ask(TextRequest& request, const std::string& address, std::string& body)
{
    const CURLcode result = request.Run();
    body = std::move(request.text);
    if (result == CURLE_OK && request.Status() == kOk) return true;
    Log::line("can not get version file content = %s, error code is res %d  info %d", address.c_str(), int(result),
              int(request.Status()));
    return false;
}

// A transfer into a file that is there already, whole or in part.
class FileRequest : public Request {
public:
    FileRequest(const Transfer& transfer, File& file, int64_t offset, int64_t most, std::chrono::milliseconds connect)
        : Request(transfer.address, connect, transfer.stop),
          m_transfer(transfer),
          m_file(file),
          m_offset(offset),
          m_room(most - offset)
    {
        if (transfer.speedLimit > 0) Set(CURLOPT_MAX_RECV_SPEED_LARGE, curl_off_t(transfer.speedLimit));
    }

    ARRIVAL Fetch()
    {
        const CURLcode result = Run();
        if (result == CURLE_OK && Good() && !m_begun) Begin(); // an empty file
        if (m_diskFailed) {
            Log::error("download can not create file %s: %s", m_transfer.target.c_str(), std::strerror(m_diskFailed));
            return IsDiskFull(m_diskFailed) ? ARRIVAL::NoSpace : ARRIVAL::Failed;
        }
        if (result == CURLE_OK && Good()) return ARRIVAL::Whole;
        if (m_transfer.stop.stop_requested()) return ARRIVAL::Failed;
        if (result != CURLE_OK)
            Log::error("error when download package = %s the res = %d", m_transfer.address.c_str(), int(result));
        else
            Log::error("down load end file = %s the code = %d", m_transfer.address.c_str(), int(Status()));
        return Status() == kNotFound ? ARRIVAL::NotFound : ARRIVAL::Failed;
    }

    int64_t Length() const // of what this answer brings; -1: it doesn't say
    {
        curl_off_t length = -1;
        curl_easy_getinfo(m_curl, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
        return length;
    }

    bool Good() const
    {
        const std::string from = "bytes " + std::to_string(m_offset) + "-";
        return Status() == kOk || (Status() == kPart && Header("Content-Range").starts_with(from) && Continues());
    }

protected:
    virtual bool Continues() const { return true; } // what is here already
    virtual bool Begins() { return true; }          // the answer is good; its first bytes follow

    const Transfer& m_transfer;
    File& m_file;
    int64_t m_offset; // of the answer's first byte
    int64_t m_room;   // for what may still come

private:
    bool Begin()
    {
        m_begun = true;
        if (Status() == kOk) m_offset = 0;
        return Check((m_offset || m_file.empty()) && Fits() && Begins());
    }

    // What has no room needn't come, nor fill the disk to its last block.
    bool Fits() const
    {
        constexpr int64_t block = 4 << 10; // the last one of what is here may have room
        if (Length() - block <= FreeSpace()) return true;
        Unplaced::Add(m_transfer.target, Length());
        errno = ENOSPC;
        return false;
    }

    bool Check(bool success)
    {
        if (!success) m_diskFailed = errno ? errno : EIO;
        return success;
    }

    // The text of an error isn't the file.
    bool Take(std::string_view data) override
    {
        if (!Good()) return true;
        m_room -= int64_t(data.size());
        if (m_room < 0) Log::error("%s is larger than it may be", m_transfer.address.c_str());
        return m_room >= 0 && (m_begun || Begin()) && Check(m_file.write(data));
    }

    void Progress(int64_t received, int64_t total) override
    {
        if (!m_transfer.receiver || !m_begun || total <= 0) return;
        const int percent = int((received + m_offset) * 100 / (total + m_offset));
        if (std::exchange(m_percent, percent) != percent)
            AssetsManager::SendMessageEx(LoadMessage::Progress{m_transfer.receiver, percent, false});
    }

    bool m_begun = false;
    int m_diskFailed = 0, m_percent = -1;
};

// Beside the part of an archive stands which one it is a part of: another one can't be continued.
std::string NoteOf(const std::string& archive) { return archive + ".from"; }

class ArchiveRequest : public FileRequest {
public:
    ArchiveRequest(const Transfer& transfer, File& file, int64_t offset, const std::string& same,
                   std::chrono::milliseconds connect)
        : FileRequest(transfer, file, offset, kLargestArchive, connect),
          m_same(same)
    {
        if (!offset) return;
        const std::string range = "Range: bytes=" + std::to_string(offset) + "-", only = "If-Range: " + same;
        m_headers.reset(curl_slist_append(curl_slist_append(nullptr, range.c_str()), only.c_str()));
        Set(CURLOPT_HTTPHEADER, m_headers.get());
    }

private:
    std::string Mark() const
    {
        const std::string tag = Header("ETag");
        return tag.empty() || tag.starts_with("W/") ? Header("Last-Modified") : tag;
    }

    // Some servers give a part of whatever they have now.
    bool Continues() const override { return !m_offset || Mark().empty() || Mark() == m_same; }
    bool Begins() override { return m_offset || Files::replace(NoteOf(m_transfer.target), Mark()); }

    const std::string m_same;
    std::unique_ptr<curl_slist, decltype(&curl_slist_free_all)> m_headers{nullptr, curl_slist_free_all};
};

bool IsPicture(const std::string& path)
{
    const IMAGE_FORMAT format = ComputeImageFormatType(path);
    return format == FORMAT_JPG || format == FORMAT_PNG;
}

// Both ends tell what it is and whether all of it has come.
Bytes EndsOf(const std::string& path)
{
    constexpr int64_t each = 1 << 20;
    File file(path, O_RDONLY);
    if (file.size() <= 2 * each) return file.read();
    return file.read(0, each) + file.read(file.size() - each, each);
}

bool IsAskedFor(const Transfer& transfer, const std::string& file)
{
    const bool good = (!IsPicture(transfer.target) || IsWholePicture(EndsOf(file))) &&
                      (transfer.check ? transfer.check(file) : !IsPage(file, transfer.target));
    if (good) return true;
    Log::error("%s gave something else", transfer.address.c_str());
    return false;
}

} // namespace

ARRIVAL FetchFile(const Transfer& transfer)
{
    if (FreeSpace() < Unplaced::kSpare) return NoRoom(transfer);
    Log::line("download = %s", transfer.address.c_str());
    AssetsManager::s_bIsAutoDownLoadRes = false;
    const std::string place = Unfinished::Place();
    File file(place, O_WRONLY | O_CREAT | O_TRUNC);
    if (!file.opened()) return NotWritten("can not create file", place);
    FileRequest request(transfer, file, 0, kLargestFile, 5s);
    ARRIVAL arrival = request.Fetch();
    Log::line("==retcode ==%ld===", request.Status());
    if (arrival == ARRIVAL::Whole && !IsAskedFor(transfer, place)) arrival = ARRIVAL::Failed;
    const std::string folder = transfer.target.substr(0, transfer.target.rfind('/'));
    if (arrival == ARRIVAL::Whole &&
        !(file.flush() && file.close() && Files::makeFolder(folder) && Files::putInPlace(place, transfer.target)))
        arrival = NotWritten("can not create file", transfer.target);
    if (arrival == ARRIVAL::NoSpace) Unplaced::Add(transfer.target, std::max(request.Length(), file.size()));
    if (arrival == ARRIVAL::Whole)
        Log::line("succeed downloading package %s", transfer.address.c_str());
    else
        ::unlink(place.c_str());
    return arrival;
}

ARRIVAL FetchArchive(const Transfer& transfer, std::chrono::milliseconds connect)
{
    Log::line("download the file = %s start", transfer.address.c_str());
    AssetsManager::s_bIsAutoDownLoadRes = false;
    Files::makeFolder(transfer.target.substr(0, transfer.target.rfind('/')));
    DropList(transfer.target); // its checksums come anew, and tell whether the rest is still what the server has
    File file(transfer.target, O_RDWR | O_CREAT | O_APPEND);
    if (!file.opened()) return NotWritten("download can not create file", transfer.target);
    const std::string same = File(NoteOf(transfer.target), O_RDONLY).read();
    const int64_t have = same.empty() ? 0 : file.size();
    ArchiveRequest request(transfer, file, have, same, connect);
    const ARRIVAL arrival = request.Fetch();
    const bool refused = request.Status() == kNoSuchRange || (transfer.keeps && request.Status() / 100 == 4);
    if (!request.Good() && (request.Status() == kPart || refused))
        file.empty(); // it gives no such part: the next attempt asks for the whole
    if (arrival != ARRIVAL::Whole) {
        Log::line("breakpoint stransport error! net path:%s", transfer.address.c_str());
        return arrival;
    }
    Log::line("succeed downloading package %s the code = %d", transfer.address.c_str(), int(request.Status()));
    return file.close() ? arrival : NotWritten("download can not write", transfer.target);
}

void RemoveArchive(const std::string& archive)
{
    ::unlink(NoteOf(archive).c_str());
    if (::unlink(archive.c_str()) != 0) Log::line("can not remove downloaded zip file %s", archive.c_str());
}

// The phone has a file for each certificate that it trusts.
void AssetsManager::Init()
{
    curl_global_init(CURL_GLOBAL_DEFAULT);
    if (!s_Certificates.empty()) return;
    std::error_code error;
    for (const char* folder : {"/apex/com.android.conscrypt/cacerts", "/system/etc/security/cacerts"}) {
        for (const auto& file : std::filesystem::directory_iterator(folder, error))
            s_Certificates += File(file.path().string(), O_RDONLY).read();
        if (!s_Certificates.empty()) return;
    }
}

bool AssetsManager::request(const std::string& address, std::string& body, const std::stop_token& stop)
{
    TextRequest text(address, 30s, stop);
    return Ask(text, address, body);
}

bool AssetsManager::requestPost(const std::string& address, const std::string& post, std::string& body,
                                const std::stop_token& stop)
{
    TextRequest request(address, 1s, stop);
    request.Set(CURLOPT_POSTFIELDSIZE, long(post.size()));
    request.Set(CURLOPT_POSTFIELDS, post.c_str());
    return Ask(request, address, body);
}
