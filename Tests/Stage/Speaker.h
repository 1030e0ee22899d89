#pragma once
#include "Stage/Files.h"
#include "Stage/Inside.h"
#include "Stage/Workers.h"
#include "Tests/Support.h"

#include <filesystem>

namespace test {

// Plays into a file, so that tests can listen.
class Speaker {
public:
    Speaker()
    {
        setenv("SDL_AUDIODRIVER", "disk", 1);
        taken(false);
        setenv("SDL_DISKAUDIODELAY", "5", 1); // several times as fast as a real one
    }

    // Until what plays next has been read.
    static void wait()
    {
        stage::Workers::End();
        stage::Inside::deliverEvents();
    }

    // Whether somebody else has the device.
    void taken(bool is) const { setenv("SDL_DISKAUDIOFILE", is ? "/" : heardFile.c_str(), 1); }

    // No device is open, not even a silent one.
    bool isOff() const
    {
        std::error_code gone; // other threads close files meanwhile
        return std::ranges::none_of(std::filesystem::directory_iterator("/proc/self/fd"), [&](const auto& file) {
            return std::filesystem::read_symlink(file, gone) == heardFile;
        });
    }

    // The loudest sample of what comes out from now on, for a moment.
    int listen()
    {
        wait();
        if (isOff()) return 0;
        const size_t from = std::filesystem::file_size(heardFile) + 2 * kPiece; // what is on its way
        while (std::filesystem::file_size(heardFile) < from + 4 * kPiece)
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        const stage::Bytes heard = stage::Files::read(heardFile);
        int loudest = 0;
        for (size_t at = from / 2 * 2; at + 1 < heard.size(); at += 2) {
            short sample;
            std::memcpy(&sample, &heard[at], 2);
            loudest = std::max(loudest, std::abs(int(sample)));
        }
        return loudest;
    }

private:
    static constexpr size_t kPiece = 4096; // bytes the device takes at once
    const std::string heardFile = folder() + "heard.raw";
};

} // namespace test
