// From the start to the settled login window, beside a plain program that reads the same files, decodes the same
// pictures and makes the same requests. Each has a fresh process: both pay for their first memory and connection.
#include "Engine/Procedure/GameApplication.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIState/Login/LoginState.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Tests/Bench/Stage.h"

#include <curl/curl.h>
#include <dlfcn.h>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <jpeglib.h>
#include <png.h>
#include <rapidxml/rapidxml.hpp>
#include <unistd.h>

namespace {

// What the game reads and asks for while it starts.
struct Seen {
    std::mutex lock;
    std::atomic<bool> on = false;
    std::vector<std::string> files, addresses;
};
Seen& seen()
{
    static auto& one = *new Seen;
    return one;
}

} // namespace

extern "C" int open(const char* path, int flags, ...)
{
    va_list rest;
    va_start(rest, flags);
    const mode_t mode = flags & (O_CREAT | O_TMPFILE) ? va_arg(rest, mode_t) : 0;
    va_end(rest);
    static const auto next = reinterpret_cast<int (*)(const char*, int, ...)>(dlsym(RTLD_NEXT, "open"));
    const int file = next(path, flags, mode);
    if (file >= 0 && seen().on && std::string_view(path).starts_with(SOURCE) && !(flags & (O_WRONLY | O_RDWR))) {
        std::lock_guard guard(seen().lock);
        seen().files.emplace_back(path);
    }
    return file;
}

extern "C" CURLcode curl_easy_perform(CURL* curl)
{
    static const auto next = reinterpret_cast<CURLcode (*)(CURL*)>(dlsym(RTLD_NEXT, "curl_easy_perform"));
    const CURLcode result = next(curl);
    const char* address = nullptr;
    if (seen().on && curl_easy_getinfo(curl, CURLINFO_EFFECTIVE_URL, &address) == CURLE_OK && address) {
        std::lock_guard guard(seen().lock);
        seen().addresses.emplace_back(address);
    }
    return result;
}

namespace {

size_t Take(const char* bytes, size_t, size_t size, void* text)
{
    static_cast<std::string*>(text)->append(bytes, size);
    return size;
}

std::vector<char> Png(const std::string& bytes)
{
    png_image picture{.version = PNG_IMAGE_VERSION};
    png_image_begin_read_from_memory(&picture, bytes.data(), bytes.size());
    picture.format = PNG_FORMAT_RGBA;
    std::vector<char> pixels(PNG_IMAGE_SIZE(picture));
    png_image_finish_read(&picture, nullptr, pixels.data(), 0, nullptr);
    return pixels;
}

std::vector<char> Jpeg(const std::string& bytes)
{
    jpeg_decompress_struct picture;
    jpeg_error_mgr errors;
    picture.err = jpeg_std_error(&errors);
    jpeg_create_decompress(&picture);
    jpeg_mem_src(&picture, reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size());
    jpeg_read_header(&picture, TRUE);
    picture.out_color_space = JCS_EXT_RGBA;
    jpeg_start_decompress(&picture);
    std::vector<char> pixels(size_t(picture.output_width) * picture.output_height * 4);
    while (picture.output_scanline < picture.output_height) {
        auto* row = reinterpret_cast<uint8_t*>(&pixels[size_t(picture.output_scanline) * picture.output_width * 4]);
        jpeg_read_scanlines(&picture, &row, 1);
    }
    jpeg_finish_decompress(&picture);
    jpeg_destroy_decompress(&picture);
    return pixels;
}

std::vector<std::vector<std::string>> Rows(const std::string& bytes)
{
    std::vector<std::vector<std::string>> rows;
    std::istringstream text(bytes);
    for (std::string line; std::getline(text, line);) {
        std::istringstream cells(line);
        auto& row = rows.emplace_back();
        for (std::string cell; std::getline(cells, cell, '\t');) row.push_back(cell);
    }
    return rows;
}

// The same work is every file as often as the game reads it, tables down to their cells, layouts down to their nodes
// and pictures down to their pixels, and every request. Nothing is made of it: no window, no texture, no letter.
void Plainly()
{
    for (const std::string& path : seen().files) {
        std::string bytes(std::filesystem::file_size(path), '\0');
        std::ifstream(path, std::ios::binary).read(bytes.data(), std::streamsize(bytes.size()));
        if (path.ends_with(".txt")) benchmark::DoNotOptimize(Rows(bytes));
        if (path.ends_with(".xml") || path.ends_with(".plist")) rapidxml::xml_document<>().parse<0>(bytes.data());
        if (path.ends_with(".png")) benchmark::DoNotOptimize(Png(bytes));
        if (path.ends_with(".jpg")) benchmark::DoNotOptimize(Jpeg(bytes));
    }
    CURL* curl = curl_easy_init();
    for (const std::string& address : seen().addresses) {
        std::string answer;
        curl_easy_setopt(curl, CURLOPT_URL, address.c_str());
        curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, Take);
        curl_easy_setopt(curl, CURLOPT_WRITEDATA, &answer);
        curl_easy_perform(curl);
    }
    curl_easy_cleanup(curl);
}

using Seconds = std::chrono::duration<double>;

template <class Work> double Taken(Work work)
{
    const auto start = std::chrono::steady_clock::now();
    work();
    return Seconds(std::chrono::steady_clock::now() - start).count();
}

// The server list is there, and so is the button that enters; the day's notice may lie over it.
bool Settled()
{
    using P = CGameProcedure;
    if (P::s_pProcActive != P::s_pProcLogIn || !P::IsCanEnterGame()) return false;
    CUIObject* enter = LoginState()->Ctrl("Static_ServerList_BG&Static_FirstServer&Button_EnterGame").Control();
    return enter && enter->visible();
}

const std::string kFolder = "/dev/shm/client-start/", kSeen = kFolder + "seen.txt";

std::string Again(const std::string& part)
{
    return "START_PART=" + part + " timeout -s KILL 60 " + std::filesystem::read_symlink("/proc/self/exe").string() +
           " --benchmark_filter='^Start/'";
}

[[noreturn]] void Tell(const char* what, double seconds)
{
    std::printf("\n%s %f\n", what, seconds);
    std::fflush(stdout);
    _exit(0);
}

[[noreturn]] void Plain()
{
    std::ifstream lines(kSeen);
    for (std::string line; std::getline(lines, line);)
        (line.starts_with("http") ? seen().addresses : seen().files).push_back(line);
    Tell("plain", Taken(Plainly));
}

// The local server lives as long as this process, so the plain program runs within.
[[noreturn]] void Game()
{
    const std::string &folder = kFolder, client = folder + "client/";
    std::filesystem::remove_all(folder);
    stage::Files::makeFolder(folder + "source/Data");
    stage::Files::makeFolder(client + "Resources");
    stage::Files::replace(folder + "source/Data/single.txt", "single");
    const std::string command = "exec setpriv --pdeathsig TERM /usr/bin/python3 -B " SOURCE
                                "LocalServer/UpdateServer.py --settings " SOURCE "Resources/config_sorvan.xml " +
                                client + "Resources/config_sorvan.xml " + folder + "source " + folder + "served";
    char line[100];
    std::fgets(line, sizeof line, popen(command.c_str(), "r"));
    stage::Log::ordinary(false);
    stage::Host::folders(SOURCE "Resources/", client);
    Stage::get().use();
    seen().on = true;
    const double game = Taken([] {
        NativeInit(Stage::kWidth, Stage::kHeight);
        while (!Settled()) stage::Loop::step(0.025);
    });
    seen().on = false;
    std::fprintf(stderr, "%zu files, %zu requests\n", seen().files.size(), seen().addresses.size());
    std::ofstream lines(kSeen);
    for (const auto* list : {&seen().files, &seen().addresses})
        for (const std::string& line : *list) lines << line << '\n';
    lines.close();
    if (std::system(Again("plain").c_str()) != 0) _exit(1);
    Tell("game", game);
}

void Start(benchmark::State& state)
{
    if (const char* part = getenv("START_PART")) part == std::string_view("plain") ? Plain() : Game();
    double worked = 0, referred = 0;
    for (auto _ : state) {
        FILE* round = popen(Again("game").c_str(), "r");
        double game = 0, plain = 0;
        for (char line[256]; std::fgets(line, sizeof line, round);) {
            std::sscanf(line, "game %lf", &game);
            std::sscanf(line, "plain %lf", &plain);
        }
        if (pclose(round) != 0 || game <= 0 || plain <= 0)
            return state.SkipWithError("the game didn't reach the login window");
        state.SetIterationTime(game);
        worked += game;
        referred += plain;
    }
    state.counters["times"] = worked / referred;
}
BENCHMARK(Start)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

} // namespace
