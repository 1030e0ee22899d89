// Single bits of numbers that hold many yes-or-no answers.
#pragma once

inline bool IsTrue(int value, int bit) { return bit >= 0 && bit < 32 ? value >> bit & 1 : bit == 32 && value < 0; }

// Counted from 1. Others are false, and setting them changes nothing.
inline bool GetBoolFromInt64(int64_t value, int n) { return n >= 1 && n <= 64 && (value >> (n - 1) & 1); }
inline bool GetBoolFromInt(int value, int n) { return n <= 32 && GetBoolFromInt64(value, n); }

inline void SetBoolToInt64(int64_t& value, int n, bool on)
{
    if (n < 1 || n > 64) return;
    const uint64_t bit = uint64_t(1) << (n - 1);
    value = int64_t(on ? uint64_t(value) | bit : uint64_t(value) & ~bit);
}

inline void SetBoolToInt(int& value, int n, bool on)
{
    int64_t wide = value;
    if (n <= 32) SetBoolToInt64(wide, n, on);
    value = int(wide);
}
