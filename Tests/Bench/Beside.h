// Measures a work beside its reference, in turns, so that both meet the same machine: "times" is how much longer the
// work takes. Both return what they made; freeing it isn't measured. Register with UseManualTime().
#pragma once

// Counts only while the calling thread works.
struct ThreadClock {
    static std::chrono::nanoseconds now()
    {
        timespec time;
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return std::chrono::seconds(time.tv_sec) + std::chrono::nanoseconds(time.tv_nsec);
    }
};

template <class Clock = std::chrono::steady_clock, class Work, class Reference>
void Beside(benchmark::State& state, Work work, Reference reference)
{
    std::chrono::duration<double> worked{}, referred{};
    const auto measure = [](auto& make, auto& total) {
        const auto start = Clock::now();
        const auto made = make();
        const std::chrono::duration<double> taken = Clock::now() - start;
        benchmark::DoNotOptimize(&made);
        total += taken;
        return taken.count();
    };
    for (auto _ : state) {
        measure(reference, referred);
        state.SetIterationTime(measure(work, worked));
    }
    state.counters["times"] = worked / referred;
}
