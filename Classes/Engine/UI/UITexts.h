// What windows say: notices and message boxes out of the tables with their values put in, and small texts.
#pragma once
#include "Engine/Base/UIValue.h"

struct _DBC_MSG_BOX;
enum TBL : int;
enum NOTICE : int; // rows of "ClientNotice.txt"
enum BOX : int;    // rows of "MsgBoxInfo.txt"

// "%d" takes a whole number, "%f" a real one, "%s" a text, "%%" is a percent sign. At most ten values count, a missing
// one is 0. Whatever doesn't fit gives no text.
using Values = std::initializer_list<SParam>;
std::string FormatClientString(std::string_view format, Values values);

std::string GetClientNotice(NOTICE id, Values values = {});
std::string ShowClientNotice(NOTICE id, Values values = {}); // as a floating line; gives its text
std::string ShowClientNotice(const std::string& text);       // the same with any text, as it is
std::string ShowClientNoticeNotCheckRepeat(NOTICE id, Values values = {});
template <class... V> void Notice(NOTICE id, const V&... values) { ShowClientNotice(id, {SParam(values)...}); }

// As a rising line (TIP_Rising), or into the chat; of those 1, 4 and TIP_Floating float as well.
void SendMsgTips(int kind, const std::string& text);
void ShowWaiting(bool waits); // for an answer of the server; told only when it is slow

// A row of any table of notices, with two numbers put in, as a floating line; gives its text.
std::string ShowSysNotice(int table, int key, int first = 0, int second = 0);

const _DBC_MSG_BOX* GetMsgBoxInfo(BOX id);
std::string GetMsgBoxDescrib(BOX id, Values values = {});
int GetMsgBoxPrice(BOX id); // -1 without one
// Shows it; the values for its text, then for its callbacks. One about a thing of his goes with that.
void Ask(BOX id, Values text = {}, Values answer = {}, int64_t thing = 0);
void Confirm(BOX id, Values text = {}, Values answer = {}); // the same; unasked, it runs what OK calls
void Unask(BOX id);                                         // what it says is over
void AskNow(BOX id);                                        // a question whose turn has come
bool IsNoShowAgain(BOX id);                                 // the player doesn't want to be asked again
bool IsShowing(BOX id);
bool IsAsked(BOX id); // it is on the screen, or its turn will come

bool Accepted(TBL notices, int code); // 1 is success; any other code shows its row
bool RefusedOnCrossServer();          // with a notice

std::string Coloured(int colour, std::string_view text); // as "{002…}" does: 1 lacks, 2 gains, 7 is an amount

// "hh:mm:ss", "[d天][h小时]m分": letters are the days, hours, minutes and seconds, doubled for two digits; the largest
// unit holds the rest. What stands in brackets is there only if it isn't 0.
std::string TimeText(int64_t seconds, std::string_view pattern);

// Keeps its end, also while the phone sleeps.
class Countdown {
public:
    void Start(double seconds);
    int64_t Left() const; // whole seconds; 0 when it is over

private:
    int64_t m_nEnd = 0; // milliseconds
};

struct CDateTime {
    int year = 0, month = 0, day = 0;
};
std::string ParseTime(int64_t seconds); // local: 2012-02-28 09:05; empty for what no calendar has
void getDate(int64_t seconds, CDateTime& date);
int GetNumberOfDaysBetweenTwoDates(const CDateTime& a, const CDateTime& b); // never negative

std::string GetStringJob(int job);
std::string GetStringSex(int sex);
int OnlineColour(bool online);                 // of what is said of a player: grey while he is away
std::string StringTrim(std::string_view text); // without any blanks
