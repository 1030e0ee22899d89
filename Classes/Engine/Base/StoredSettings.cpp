#include "Engine/Base/StoredSettings.h"

#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/Text.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"
#include "Stage/Settings.h"

namespace {

using Numbers = std::vector<int*>;

std::string Load(const std::string& key) { return stage::Settings::text(key); }

void Save(const std::string& key, const std::string& value, const char* line = nullptr)
{
    stage::Settings::text(key, value);
    if (stage::Settings::flush() && line) stage::Log::line("%s", line);
}

// The numbers a text begins with, until one is missing; the others stay as they are. Gives what follows them.
std::string_view Scan(std::string_view text, const Numbers& numbers)
{
    const auto skipBlanks = [&text] { text.remove_prefix(std::min(text.find_first_not_of(" \t\r\n"), text.size())); };
    for (int* number : numbers) {
        skipBlanks();
        const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), *number);
        if (error != std::errc()) return "";
        text.remove_prefix(size_t(end - text.data()));
    }
    skipBlanks();
    return text;
}

std::string Print(const Numbers& numbers)
{
    std::string text;
    for (const int* number : numbers) text += (text.empty() ? "" : " ") + std::to_string(*number);
    return text;
}

// The key of the own player's record; none while there is no own player.
std::optional<std::string> OwnKey(const char* prefix)
{
    const auto* hero = GetHero();
    return hero ? std::optional(prefix + std::to_string(hero->m_nRoleID)) : std::nullopt;
}

void SaveOwn(const char* prefix, const Numbers& numbers, const char* line)
{
    if (const auto key = OwnKey(prefix)) Save(*key, Print(numbers), line);
}

bool LoadOwn(const char* prefix, const Numbers& numbers)
{
    const auto key = OwnKey(prefix);
    if (key) Scan(Load(*key), numbers);
    return key.has_value();
}

constexpr int SystemSetting::* kFields[] = {
#define SETTING(name, usual) &SystemSetting::name,
#include "Engine/Base/SettingList.inl"
#undef SETTING
};

// In the order in which phones have them stored: one stands there twice, and those that came later follow the rules.
Numbers SystemNumbers()
{
    using S = SystemSetting;
    constexpr int S::* later[] = {&S::DownLoadCheck, &S::AutoGet,   &S::MaskCheck,
                                  &S::Number_Box0,   &S::SkillBox1, &S::SkillBox2,
                                  &S::SkillBox3,     &S::SkillBox4, &S::CloseVibrationCheck};
    Numbers numbers;
    const auto add = [&](int S::* setting) { numbers.push_back(&(Settings().*setting)); };
    for (int S::* setting : kFields) {
        if (setting == later[0]) break;
        add(setting);
        if (setting == &S::CloseGameAudio) add(setting);
    }
    for (auto& rule : Settings().rules) numbers.insert(numbers.end(), {&rule.threshold, &rule.itemId, &rule.interval});
    std::ranges::for_each(later, add);
    return numbers;
}

// What their window could not have set.
void Correct(SystemSetting& settings, const SystemSetting& usual)
{
    const auto keep = [](int& value, int most, int instead) {
        if (value < 1 || value > most) value = instead;
    };
    keep(settings.Number_Box0, 10, usual.Number_Box0);
    for (int SystemSetting::* field : kFields)
        if (field != &SystemSetting::Number_Box0) settings.*field = settings.*field != 0;
    for (size_t rule = 0; rule < std::size(settings.rules); ++rule) {
        keep(settings.rules[rule].threshold, 100, usual.rules[rule].threshold);
        keep(settings.rules[rule].interval, 60, usual.rules[rule].interval);
    }
}

} // namespace

void CLoginInfor::SaveLoginInfor() { Save("UserLoginInfor", account + " ", "save the Login Infor defualt success!"); }

void CLoginInfor::ReadFromLoginInfor()
{
    const std::string text = Load("UserLoginInfor");
    const size_t end = std::min(text.find(' '), text.size());
    account = text.substr(0, end);
    if (end + 1 >= text.size()) return;
    // Older clients left the password here. What ends with a blank is only an account, mistyped.
    if (!text.ends_with(' ')) CPlatformHelper::sharedHelper()->keepPassword(text.substr(end + 1));
    SaveLoginInfor();
}

void CLoginServer::SaveLoginServer()
{
    if (current == last) last = std::exchange(before, 0);
    if (current == before) before = 0;
    if (start > 0 && start != current && start != last && start != before) {
        if (last > 0) before = last;
        last = start;
    }
    Save("UserLoginServer", Print({&current, &last, &before}) + " " + name, "save the Login Server defualt success!");
}

void CLoginServer::ReadFromLoginServer() { name = Scan(Load("UserLoginServer"), {&current, &last, &before}); }

void CServerRoleNum::SaveServerNum(int roles)
{
    if (servers.empty()) ReadServerRoleNum();
    const auto known = std::ranges::find(servers, CLoginServer::current, [](int entry) { return entry / 10; });
    const int entry = CLoginServer::current * 10 + roles;
    if (known == servers.end() && roles > 0)
        servers.push_back(entry);
    else if (known != servers.end())
        roles > 0 ? void(*known = entry) : void(servers.erase(known));
    SaveServerRoleNum();
}

void CServerRoleNum::SaveServerRoleNum()
{
    std::string text;
    for (const int server : servers) text += std::to_string(server) + ",";
    Save("ServerRoleNum", text);
}

bool CServerRoleNum::IsHaveRole(int server)
{
    return std::ranges::any_of(servers, [&](int entry) { return entry / 10 == server && entry % 10 > 0; });
}

void CServerRoleNum::ReadServerRoleNum()
{
    servers.clear();
    const std::string text = Load("ServerRoleNum");
    std::string_view rest = text;
    for (size_t comma; (comma = rest.find(',')) != rest.npos; rest.remove_prefix(comma + 1))
        servers.push_back(ToInt(rest.substr(0, comma)));
}

void CLoginVersion::SaveLastVersion() { Save("LastVersion", version); }
void CLoginVersion::ReadFromLoginVersion() { version = Load("LastVersion"); }

void CSoundInfor::SaveCSoundInfor() { Save("UserSound", Print({&music, &effects}), "save the Hide defualt success!"); }
void CSoundInfor::ReadFromCSoundInfor() { Scan(Load("UserSound"), {&music, &effects}); }

void CAirPlaneInfor::SaveAirPlaneInfor() { Save("UserAirPlane", Print({&value}), "save the Attack defualt success!"); }
void CAirPlaneInfor::ReadFromAirPlaneInfor() { Scan(Load("UserAirPlane"), {&value}); }

void CLoadingResState::SaveLoadingResState() { Save("LoadingRes", Print({&value}), "save the LodingRes success!"); }
void CLoadingResState::ReadFromLoadingResState() { Scan(Load("LoadingRes"), {&value}); }

void CChoseRoleInfor::SaveChoseRoleInfor(int slot, int role)
{
    Save("UserChoseRole_" + std::to_string(slot), std::to_string(role), "save the Attack defualt success!");
}

int CChoseRoleInfor::ReadFromChoseRoleInfor(int slot)
{
    int role = 0;
    Scan(Load("UserChoseRole_" + std::to_string(slot)), {&role});
    return role;
}

void CDefaultCallHero::SaveDefaultCallHeroID()
{
    SaveOwn("PlayerDefaultCallHeroID", {&hero}, "save the default call hero success!");
}

void CDefaultCallHero::ReadDefaultCallHeroID()
{
    int stored = 0;
    if (!LoadOwn("PlayerDefaultCallHeroID", {&stored})) return;
    hero = stored > 0 ? stored : GetHeroSystem()->GetFirstHeroID();
    stage::Log::line("load the default call hero success!");
}

void CHideWeaponInfor::SaveHideWeaponInfor()
{
    SaveOwn("UserHide", {&first, &second}, "save the Hide defualt success!");
}
void CHideWeaponInfor::ReadFromHideweaponInfor() { LoadOwn("UserHide", {&first, &second}); }

void CAttackInfor::SaveAttackInfor() { SaveOwn("UserAttack", {&mode}, "save the Attack defualt success!"); }
void CAttackInfor::ReadFromAttackInfor() { LoadOwn("UserAttack", {&mode}); }

void CShortBoxUserDefault::SaveToSkillMove()
{
    SaveOwn("UserShortBoxDefault", {&value}, "save the short box defualt success!");
}

void CShortBoxUserDefault::ReadFromSkillMove()
{
    if (LoadOwn("UserShortBoxDefault", {&value})) stage::Log::line("load the shortbox defualt success!");
}

void CUserPhoneInfoDefault::SaveToUserPhoneInfoDefualt(const std::string& text)
{
    if (const auto key = OwnKey("UserPhoneInfo_")) Save(*key, text);
}

std::string CUserPhoneInfoDefault::ReadPhoneInfoFromUserDefault()
{
    const auto key = OwnKey("UserPhoneInfo_");
    return key ? Load(*key) : "";
}

void CSysTemUserDefault::SaveToUserDefualt()
{
    SaveOwn("UserSystemDefault_", SystemNumbers(), "save the system defualt success!");
}

void CSysTemUserDefault::ReadFromUserDefault()
{
    const auto key = OwnKey("UserSystemDefault_");
    if (!key || Load(*key).empty()) return;
    Scan(Load(*key), SystemNumbers());
    Correct(Settings(), DefaultSettings(GetHero()->GetJob()));
    stage::Log::line("load the system defualt success!");
}

void SaveUserDefualtInfo()
{
    if (!GetHero() || GetHero()->m_nRoleID != CSysTemUserDefault::role) return;
    CSysTemUserDefault::SaveToUserDefualt();
    CShortBoxUserDefault::SaveToSkillMove();
}

void LoadUserDefualtInfo()
{
    const auto* hero = GetHero();
    if (!hero) return;
    CDefaultCallHero::ReadDefaultCallHeroID(); // his companions may have become known only now
    if (std::exchange(CSysTemUserDefault::role, hero->m_nRoleID) == hero->m_nRoleID) return;
    for (int* value :
         {&CShortBoxUserDefault::value, &CAttackInfor::mode, &CHideWeaponInfor::first, &CHideWeaponInfor::second})
        *value = 0;
    CShortBoxUserDefault::ReadFromSkillMove();
    CAttackInfor::ReadFromAttackInfor();
    CHideWeaponInfor::ReadFromHideweaponInfor();
    Settings() = DefaultSettings(hero->GetJob());
    CSysTemUserDefault::ReadFromUserDefault();
    DrawAsSet();
}
