// Files on their way: a transfer beside a plain one, unpacking beside a plain loop over the archive, and reading an
// index beside filling the same maps from memory.
#include "Engine/Load/Package.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Log.h"
#include "Tests/Bench/Beside.h"

#include <curl/curl.h>
#include <fcntl.h>
#include <filesystem>
#include <unistd.h>
#include <unzip.h>

namespace fs = std::filesystem;

namespace {

constexpr int kFiles = 2'000;
const std::string kFolder = "/dev/shm/client-bench/"; // a disk would measure itself

void Offer(const std::string& name, const std::string& content)
{
    fs::create_directories(fs::path(kFolder + "source/" + name).parent_path());
    stage::Files::replace(kFolder + "source/" + name, content);
}

// The local update server. It ends with this process.
const std::string& Server()
{
    static const std::string address = [] {
        stage::Log::ordinary(false);
        fs::remove_all(kFolder);
        stage::Host::folders(kFolder, kFolder + "client");
        std::string noise(50 << 20, '\0');
        std::mt19937 random(1);
        for (size_t i = 0; i < noise.size(); i += 4) {
            const uint32_t value = random();
            std::memcpy(&noise[i], &value, 4);
        }
        Offer("Sound/large.wav", noise);
        const std::string picture = stage::Files::read(SOURCE "Tests/Stage/Pictures/colour.png");
        for (int i = 0; i < kFiles; ++i)
            Offer("chunk_001/many/ArtRes/" + std::to_string(i / 100) + "/" + std::to_string(i) + ".png",
                  picture + noise.substr(size_t(i) * 20'000, 20'000));
        const std::string command = "exec setpriv --pdeathsig TERM /usr/bin/python3 -B " SOURCE
                                    "LocalServer/UpdateServer.py " +
                                    kFolder + "source " + kFolder + "served";
        char line[100] = "";
        std::fgets(line, sizeof line, popen(command.c_str(), "r"));
        return std::string(line, std::strcspn(line, "\n"));
    }();
    return address;
}

void FetchPackage(benchmark::State& state)
{
    const std::string address = Server() + "/chunk/Sound/large.wav", target = kFolder + "large.wav";
    const auto fetch = [&] { return AssetsManager::requestPackageFile({.address = address, .target = target}); };
    const auto plain = [&] {
        CURL* curl = curl_easy_init();
        FILE* file = std::fopen((kFolder + "plain.wav").c_str(), "wb");
        curl_easy_setopt(curl, CURLOPT_URL, address.c_str());
        curl_easy_setopt(curl, CURLOPT_WRITEDATA, file);
        curl_easy_perform(curl);
        curl_easy_cleanup(curl);
        return std::fclose(file);
    };
    Beside(state, fetch, plain);
}
BENCHMARK(FetchPackage)->UseManualTime()->Unit(benchmark::kMillisecond);

struct Unpacked {
    std::string folder;
    ~Unpacked() { fs::remove_all(folder); }
};

Unpacked UnpackPlainly(const std::string& archive, const std::string& folder)
{
    const unzFile zip = unzOpen64(archive.c_str());
    char name[512], piece[12'288];
    for (int found = unzGoToFirstFile(zip); found == UNZ_OK; found = unzGoToNextFile(zip)) {
        unzGetCurrentFileInfo64(zip, nullptr, name, sizeof name, nullptr, 0, nullptr, 0);
        const fs::path path = folder + name;
        fs::create_directories(path.parent_path());
        FILE* file = std::fopen(path.c_str(), "wb");
        unzOpenCurrentFile(zip);
        for (int size; (size = unzReadCurrentFile(zip, piece, sizeof piece)) > 0;)
            std::fwrite(piece, 1, size_t(size), file);
        unzCloseCurrentFile(zip);
        std::fclose(file);
    }
    unzClose(zip);
    const int flushed = ::open(folder.c_str(), O_RDONLY);
    ::syncfs(flushed);
    ::close(flushed);
    return {folder};
}

void Unpack(benchmark::State& state)
{
    Server();
    const std::string archive = kFolder + "served/res/chunk_001/1.0.0/many.zip", target = kFolder + "packages/many.zip";
    fs::create_directories(kFolder + "packages");
    fs::copy_file(archive, target, fs::copy_options::overwrite_existing);
    const auto unpack = [&] {
        uncompress({.target = target}, {.learn = true});
        return Unpacked{kFolder + "packages/ArtRes"};
    };
    Beside(state, unpack, [&] { return UnpackPlainly(archive, kFolder + "plain/"); });
    AssetsManager::Tick(); // forgets what was learnt
}
BENCHMARK(Unpack)->UseManualTime()->Unit(benchmark::kMillisecond);

void ReadIndex(benchmark::State& state)
{
    struct Line {
        std::string sheet, texture, frame;
        PlistItem item;
    };
    std::vector<Line> lines;
    PlistParams sheets;
    for (int i = 0; i < 100'000; ++i) {
        const std::string name = "ArtRes/Role/body/" + std::to_string(i / 50);
        const Line line{name + ".plist", name + ".png", "body_" + std::to_string(i), {1, 2, 100, 120, -3, 4, 200, 200}};
        lines.push_back(line);
        PlistParam& sheet = sheets[RS_HASH(line.sheet)];
        sheet.plistName = line.sheet;
        sheet.textureName = line.texture;
        sheet.frames[line.frame] = line.item;
    }
    const std::string text = WriteSheets(sheets);
    const auto fill = [&] {
        PlistParams filled;
        for (const Line& line : lines) {
            PlistParam& sheet = filled[RS_HASH(line.sheet)];
            sheet.plistName = line.sheet;
            sheet.textureName = line.texture;
            sheet.frames[line.frame] = line.item;
        }
        return filled;
    };
    Beside(state, [&] { return ReadSheets(text); }, fill);
}
BENCHMARK(ReadIndex)->UseManualTime()->Unit(benchmark::kMillisecond);

} // namespace
