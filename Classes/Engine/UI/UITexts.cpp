#include "Engine/UI/UITexts.h"

#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/Job.h"
#include "Engine/Base/Records/MsgBox.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Loading/LoadingNotice.h"
#include "Engine/UI/UIState/Notice/AlertState.h"
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Engine/UI/UIState/Notice/UpNoticeState.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kNotOnCrossServer{260};

constexpr size_t kMostValues = 10;

// A value as a conversion writes it; nothing when it is of another kind.
std::optional<std::string> Written(char conversion, const SParam& value)
{
    if (conversion == 'd' && (value.Is<int>() || value.Is<int64_t>())) return tostring(value.Int64());
    if (conversion == 'f' && value.Is<float>()) return tofstring(value.Float());
    if (conversion == 's' && value.Is<std::string>()) return value.stdString();
    return {};
}

std::string Refuse(const char* why, std::string_view format)
{
    stage::Log::error("FormatClientNotice出现%s，%s", why, std::string(format).c_str());
    return "";
}

std::string Show(std::string text, bool skipRepeatCheck)
{
    if (!text.empty() && UIManager()) AlertState()->ShowNoteInfo(text, skipRepeatCheck);
    return text;
}

std::optional<tm> Local(int64_t seconds)
{
    tm time{};
    const auto moment = time_t(seconds); // of 4 bytes on some phones
    if (moment != seconds || !localtime_r(&moment, &time)) return {};
    return time;
}

std::chrono::sys_days DayOf(const CDateTime& date)
{
    using namespace std::chrono;
    return year(date.year) / month(unsigned(date.month)) / day(unsigned(date.day));
}

} // namespace

std::string FormatClientString(std::string_view format, Values values)
{
    std::string out;
    size_t used = 0;
    for (std::string_view rest = format; !rest.empty();) {
        const size_t plain = rest.find('%');
        out += rest.substr(0, plain);
        if (plain == rest.npos) break;
        if (plain + 1 == rest.size() || used == kMostValues) return "";
        const char conversion = rest[plain + 1];
        rest.remove_prefix(plain + 2);
        if (conversion == '%') {
            out += '%';
            continue;
        }
        if (conversion != 'd' && conversion != 'f' && conversion != 's') return Refuse("未知的格式化", format);
        const auto text = Written(conversion, used < values.size() ? values.begin()[used] : SParam(0));
        if (!text) return Refuse("格式化不匹配的错误", format);
        out += *text;
        ++used;
    }
    return out;
}

std::string GetClientNotice(NOTICE id, Values values)
{
    if (id == 0) return values.size() > 0 ? values.begin()->stdString() : "";
    const auto* row = Row<_DBC_CLIENT_NOTICE>(id);
    return row ? FormatClientString(row->text, values) : "";
}

std::string ShowClientNotice(NOTICE id, Values values) { return Show(GetClientNotice(id, values), false); }
std::string ShowClientNotice(const std::string& text) { return Show(text, false); }

void SendMsgTips(int kind, const std::string& text)
{
    if (kind == TIP_Rising) {
        if (UIManager()) UpNoticeState()->AddNoticeMsg(text);
        return;
    }
    if (kind == 1 || kind == 4 || kind == TIP_Floating) ShowClientNotice(text);
    SendSysTemMsg(text);
}

void ShowWaiting(bool waits)
{
    if (UIManager()) LodingNoticeState()->SetIsShowWait(waits);
}

std::string ShowSysNotice(int table, int key, int first, int second)
{
    const CDataBase* notices = CDataBaseSystem::GetDataBase(table);
    if (!notices) return "";
    const FIELD* row = notices->Search_Index_EQU(key);
    if (!row) {
        stage::Log::line("read table[%d] failed", table);
        return "";
    }
    std::string text(notices->TextOf(row, 1));
    if (std::ranges::count(text, '%') > 2) return "";
    for (const int value : {first, second})
        if (const size_t at = text.find("%d"); at != text.npos) text.replace(at, 2, tostring(value));
    return ShowClientNotice(strReplace(text, "%%", "%"));
}

std::string ShowClientNoticeNotCheckRepeat(NOTICE id, Values values) { return Show(GetClientNotice(id, values), true); }

const _DBC_MSG_BOX* GetMsgBoxInfo(BOX id)
{
    const auto* row = Row<_DBC_MSG_BOX>(id);
    if (!Tables::Of<_DBC_MSG_BOX>())
        stage::Log::line("Read MsgInfo.txt fail");
    else if (!row)
        stage::Log::line("Not find msg box ,the box id %d", int(id));
    return row;
}

std::string GetMsgBoxDescrib(BOX id, Values values)
{
    const auto* row = GetMsgBoxInfo(id);
    return row && row->body != "NULL" ? FormatClientString(row->body, values) : "";
}

int GetMsgBoxPrice(BOX id)
{
    const auto* row = GetMsgBoxInfo(id);
    return row ? int(row->price) : -1;
}

void Confirm(BOX id, Values text, Values answer)
{
    const auto* row = IsNoShowAgain(id) ? GetMsgBoxInfo(id) : nullptr;
    if (!row) return Ask(id, text, answer);
    SParam values[4];
    std::copy_n(answer.begin(), std::min(answer.size(), std::size(values)), values);
    if (const CCallBack* call = G_UICallBackFunc(row->onOK)) (*call)(values[0], values[1], values[2], values[3]);
}

bool Accepted(TBL notices, int code)
{
    if (code == 1) return true;
    ShowSysNotice(notices, code);
    return false;
}

bool RefusedOnCrossServer()
{
    const bool refused = GetHero() && GetHero()->m_bCrossServer;
    if (refused) Notice(kNotOnCrossServer);
    return refused;
}

std::string Coloured(int colour, std::string_view text) { return "{" + tostring(colour, 3) + std::string(text) + "}"; }

std::string TimeText(int64_t seconds, std::string_view pattern)
{
    constexpr std::pair<char, int> kUnits[] = {{'d', 86400}, {'h', 3600}, {'m', 60}, {'s', 1}};
    std::map<char, int64_t> amounts;
    for (int64_t rest = std::max<int64_t>(seconds, 0); const auto& [letter, size] : kUnits) {
        if (pattern.find(letter) == pattern.npos) continue;
        amounts[letter] = rest / size;
        rest %= size;
    }
    std::string text;
    size_t bracket = 0; // where the text began that stands in it
    bool isZero = false;
    for (size_t i = 0; i < pattern.size(); ++i) {
        const char letter = pattern[i];
        const auto amount = amounts.find(letter);
        if (amount != amounts.end()) {
            const bool doubled = i + 1 < pattern.size() && pattern[i + 1] == letter;
            text += tostring(amount->second, doubled ? 2 : 0);
            isZero = amount->second == 0;
            i += doubled;
        } else if (letter == '[') {
            bracket = text.size();
        } else if (letter != ']') {
            text += letter;
        } else if (isZero) {
            text.resize(bracket);
        }
    }
    return text;
}

void Countdown::Start(double seconds) { m_nEnd = GetMSTime() + int64_t(seconds * 1000); }
int64_t Countdown::Left() const { return std::max<int64_t>((m_nEnd - GetMSTime() + 999) / 1000, 0); }

void Ask(BOX id, Values text, Values answer, int64_t thing)
{
    if (UIManager()) MsgBoxState()->CreateBox(id, GetMsgBoxDescrib(id, text), answer, thing);
}

void Unask(BOX id)
{
    if (UIManager()) MsgBoxState()->Withdraw(id);
}

void AskNow(BOX id)
{
    if (UIManager()) MsgBoxState()->ShowBox(id);
}

bool IsNoShowAgain(BOX id) { return UIManager() && MsgBoxState()->IsNoShowAgain(id); }
bool IsShowing(BOX id) { return UIManager() && MsgBoxState()->IsShowing(id); }
bool IsAsked(BOX id) { return UIManager() && MsgBoxState()->IsAsked(id); }

std::string ParseTime(int64_t seconds)
{
    const auto time = seconds < 0 ? std::nullopt : Local(seconds);
    char text[64];
    if (!time || strftime(text, sizeof text, "%Y-%m-%d %H:%M", &*time) == 0) return "";
    return text;
}

void getDate(int64_t seconds, CDateTime& date)
{
    if (const auto time = Local(seconds)) date = {time->tm_year + 1900, time->tm_mon + 1, time->tm_mday};
}

int GetNumberOfDaysBetweenTwoDates(const CDateTime& a, const CDateTime& b)
{
    return int(std::abs((DayOf(a) - DayOf(b)).count()));
}

std::string GetStringJob(int job)
{
    static constexpr const char* kJobs[] = {"", "战士", "法师", "道士"};
    return job >= JOB_Warrior && job <= JOB_Taoist ? kJobs[job] : "";
}

std::string GetStringSex(int sex) { return sex == 0 ? "男" : "女"; }

int OnlineColour(bool online) { return online ? 255'255'255 : 100'100'100; }

std::string StringTrim(std::string_view text) { return strReplace(text, " ", ""); }
