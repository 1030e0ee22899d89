// Where the game thread is, and what took long: kept while it is switched on, written out when something breaks.
#pragma once

class ExcuteTime {
public:
    ExcuteTime(const char* name, int line);
    ~ExcuteTime();
    ExcuteTime(const ExcuteTime&) = delete;
    ExcuteTime& operator=(const ExcuteTime&) = delete;

    static void InitThread(); // only this thread's scopes are kept
    static void SetPrintLog(bool on);
    static void SetSimpleStack(bool on);        // only the names of the open scopes
    static void SetdelayTime(int microseconds); // shorter scopes leave no trace

    static void Print();
    static void Dump(const std::string& file);
    static void Report(); // stops, prints and writes "dump.txt"

private:
    enum { Silent, Name, Time } m_kind = Silent;
    size_t m_start = 0, m_time = 0;
    int64_t m_began = 0;
};
