// How a feature declares, receives and sends its commands, in a file of its own:
//
//     static void Handle_PKValue(CObject_PlayerNPC& who, int value) { who.SetPKValue(value); }
//     static void HandleCountDown(const strCountDown& clock) { RoleData<CountDown>().Start(clock.nTime); }
//
//     static constexpr SCmd kCmds[] = {
//         // command, function, handler, what we send, what we receive
//         {CMD_PKValue, 35, On<Handle_PKValue>, "%l%d", "%l%d"},
//         {CMD_ClearRedName, 102, Ignored, "%d", "", SENT::Once},
//         {Record<strCountDown>, On<HandleCountDown>},
//     };
//     template <CMD Id> static constexpr CSend<kCmds, Id> Send;
//     static const CFeature kFeature(MODULE::ModTown, kCmds);
//
//     int CModTown::Request_PKValue(int64_t who, int value) { return Send<CMD_PKValue>(who, value); }
//
// kFeature declares the table: no other file names it. The module's header has the requests, below the file's name.
// A command stands in one file, so their order doesn't matter. A new one begins with a line in CommandList.inl and one
// in LocalServer/Commands.txt, which repeats its row for the server of this machine. Where a request costs something,
// or the game counts on it, the row ends with how it is sent on a bad line: SENT in Requests.h.
//
// The parameters of a handler are the reply, value by value:
//     a number            one value, which may widen but never narrow
//     std::string_view    a text, gone when the handler returns; Blob: the bytes of a "%m"
//     Skip                one value or one list, unread
//     a plain struct      as many values as it has members, which may be structs and arrays again
//     std::vector         a list of such structs, or of plain values if its rows have one value; members behind
//                         the last column keep their start values
//     an object's T&      an id, and finds its object; without it the handler isn't called. See Found
//     const strRecord&    a record of the JSON channel; some come as a command, too, with the same values
//     FLASH_MSG*          the unread message, for the few that act on a broken reply too
#pragma once
#include "Commands.h"
#include "JsonRecord.h"
#include "ModuleMgr.h"
#include "Requests.h"
#include "ServerNet.h"
#include "Wire.h"

struct SCmd;

// The game specialises it for the objects that handlers may ask for, with one of these:
//     static T* Get(int64_t id);
//     static T* Get(); // for the one that needs no id
template <class T> struct Found;

// What a handler's parameter takes of a format and of a message. Only here may a view stand, since it ends with the
// call.
template <class P> struct Parameter {
    using Value = std::remove_cvref_t<P>;
    static constexpr Way kWay = std::is_base_of_v<std::string_view, Value> ? Way::Out : Way::In;
    static constexpr const char* After(const char* format) { return ::After<kWay, Value>(format); }
    static Value Read(CReader& reader)
    {
        if constexpr (std::is_same_v<Value, std::string_view>) {
            return reader.ReadView();
        } else {
            Value value{};
            reader.Read(value);
            return value;
        }
    }
    static bool IsHere(const Value&) { return true; }
    static P Give(Value& value) { return static_cast<P&&>(value); }
};

template <class T>
    requires requires { sizeof(Found<T>); }
struct Parameter<T&> {
    using Value = T*;
    static constexpr bool kAlone = requires { Found<T>::Get(); };
    static constexpr const char* After(const char* format)
    {
        return kAlone ? format : ::After<Way::In, int64_t>(format);
    }
    static Value Read(CReader& reader)
    {
        if constexpr (kAlone) {
            return Found<T>::Get();
        } else {
            return Found<T>::Get(Parameter<int64_t>::Read(reader));
        }
    }
    static bool IsHere(Value object) { return object; }
    static T& Give(Value object) { return *object; }
};

// How a row's handler is called, and whether its parameters are what the server sends.
struct SHandler {
    void (*run)(FLASH_MSG&, const SCmd&) = nullptr;
    bool (*fits)(const char* format) = [](const char*) { return true; };
    RECORD record = RECORD_Any;
};

// These are named by the compiler where a row or a call breaks its rule.
void ItsHandlerDoesNotTakeWhatWeReceive();
void ItsHandlerTakesAnotherRecord();
[[noreturn]] void ItHasNoRowInThisTable();

// One row of a feature's table.
struct SCmd {
    consteval SCmd(CMD id, int function, SHandler handler, const char* request, const char* response,
                   SENT sent = SENT::Freely, Coding texts = Coding::UTF8)
        : id(id),
          function(function),
          handler(handler),
          request(request),
          response(response),
          sent(sent),
          texts(texts)
    {
        if (!handler.fits(response)) ItsHandlerDoesNotTakeWhatWeReceive();
    }
    consteval SCmd(RECORD record, SHandler handler) : record(record), handler(handler)
    {
        if (handler.record != record && handler.record != RECORD_Any) ItsHandlerTakesAnotherRecord();
    }

    CMD id = CMD_NetMsg;
    int function = 0;
    RECORD record = RECORD_None;
    SHandler handler;
    const char* request = "";  // what we send
    const char* response = ""; // what we receive
    SENT sent = SENT::Freely;
    Coding texts = Coding::UTF8;
};

template <auto Handler> struct HandlerOf;

template <class... P, void (*Handler)(P...)> struct HandlerOf<Handler> {
    struct Call { // braces read the values from left to right before its body runs
        Call(CReader& reader, typename Parameter<P>::Value... values)
        {
            if (reader.Done() && (Parameter<P>::IsHere(values) && ...)) Handler(Parameter<P>::Give(values)...);
        }
    };
    static void Run(FLASH_MSG& message, const SCmd& row)
    {
        CReader reader(message, row.response, row.texts);
        Call{reader, Parameter<P>::Read(reader)...};
    }
    static constexpr bool Fits(const char* format)
    {
        ((format = Parameter<P>::After(format)), ...);
        return format && !*format;
    }
    static constexpr SHandler kHandler{Run, Fits, RECORD_None};
};

template <std::same_as<FLASH_MSG*> P, void (*Handler)(P)> struct HandlerOf<Handler> {
    static void Run(FLASH_MSG& message, const SCmd&) { Handler(&message); }
    static constexpr SHandler kHandler{.run = Run, .record = RECORD_None};
};

template <JsonRecord R, void (*Handler)(const R&)> struct HandlerOf<Handler> {
    static bool Read(FLASH_MSG& message, const SCmd& row, R& record)
    {
        if (row.record != RECORD_None) return CJSONMSG(record).GetFrom(message);
        CReader reader(message, row.response, row.texts);
        reader.Read(record);
        return reader.Done();
    }
    static void Run(FLASH_MSG& message, const SCmd& row)
    {
        R record;
        if (Read(message, row, record)) Handler(record);
    }
    static constexpr bool Fits(const char* format)
    {
        format = AfterMembers<Way::In>(format, MembersIn<R>());
        return format && !*format;
    }
    static constexpr SHandler kHandler{Run, Fits, Record<R>};
};

template <auto Handler> inline constexpr SHandler On = HandlerOf<Handler>::kHandler;
inline constexpr SHandler Ignored; // nothing comes, or nothing that matters

// Declares a feature's table when the modules start.
class CFeature {
public:
    template <size_t Rows>
    CFeature(MODULE module, const SCmd (&rows)[Rows])
        : m_Module(module),
          m_Rows(rows),
          m_pNext(std::exchange(s_pFirst, this))
    {}
    CFeature(const CFeature&) = delete;
    CFeature& operator=(const CFeature&) = delete;

    static void DeclareAll();

private:
    const MODULE m_Module;
    const std::span<const SCmd> m_Rows;
    const CFeature* const m_pNext;
    static constinit inline const CFeature* s_pFirst = nullptr; // set before any constructor runs
};

// Sends a command by its row in a feature's table. Gives the count of bytes that will go, 0 when it failed.
template <const auto& Table, CMD Id> struct CSend {
    static consteval const SCmd& Row()
    {
        for (const SCmd& row : Table)
            if (row.id == Id && row.record == RECORD_None) return row;
        ItHasNoRowInThisTable();
    }
    template <class... V> static constexpr bool Fits()
    {
        const char* format = Row().request;
        ((format = After<Way::Out, std::decay_t<V>>(format)), ...);
        return format && !*format;
    }
    template <class... V>
        requires(Fits<V...>())
    int operator()(const V&... values) const
    {
        return As(Row().sent, values...);
    }
    // Where the values decide how it is sent.
    template <class... V>
        requires(Fits<V...>())
    int As(SENT sent, const V&... values) const
    {
        FLASH_MSG message;
        return message.SetCMD(Id, Row().request, values...) ? Net()->SendCmdMsg(&message, sent) : 0;
    }
};
