#include "Pata2PKState.h"

#include "Engine/Base/Records/Tower.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Tower/Pata2State.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"
#include "Stage/Motion.h"

using stage::Motion;
using stage::Picture;
using stage::Ref;

namespace {

constexpr BOX kEndNow{20109};
enum KIND { Player, Monster };

const strPata2ChallengeResult& Result() { return RoleData<strPata2ChallengeResult>(); }

std::string NameOf(int layer)
{
    const auto* row = Row<_DBC_PATA2>(layer);
    return row ? std::string(row->name) : std::string();
}

} // namespace

void CPata2PKState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPata2PKState::OnShow},
        {UI_HIDDEN, &CPata2PKState::OnHidden},
        {"Button_Reset", UI_CLICK, &CPata2PKState::OnReset},
        {"Button_OpenBag", UI_CLICK, WND_TreasureHouseState},
        {"Button_Over", UI_CLICK, &CPata2PKState::OnPKOver},
    });
}

void CPata2PKState::OnShow()
{
    constexpr int kMusic = 199;
    if (CSoundEngine* sound = CSoundEngine::GetMe()) sound->PlayBackgroundMusic(kMusic, true);
    m_bAgain = false;
    Start();
}

void CPata2PKState::OnReset()
{
    m_bAgain = true;
    Start();
}

// Whatever hides it ends it, as he does when he closes it.
void CPata2PKState::OnHidden()
{
    m_Phase = None;
    Unask(kEndNow);
    TakeOff();
    CGamePro_Enter::PlaySceneMusic();
    Pata2State()->HeroMoveToNextLayer();
}

void CPata2PKState::TakeOff()
{
    for (const auto& [id, puppet] : m_Puppets) puppet->detachSelf();
    for (const auto& drop : m_Drops) drop->detachSelf();
    m_Puppets.clear();
    m_Drops.clear();
    m_Fight = {};
}

void CPata2PKState::Start()
{
    constexpr fVector2 kAttackers{600, 100}, kDefenders[] = {{220, 180}, {330, 260}, {440, 340}, {150, 200}, {250, 280},
                                                             {330, 330}, {50, 250},  {150, 300}, {280, 360}};
    constexpr int kRightDown = 3, kLeftUp = 7; // at each other
    TakeOff();
    m_Fight.won = Result().isChallengeWin != 0;
    for (const auto& unit : Result().m_challengeTeam) Enter(unit, kAttackers, kLeftUp);
    for (const auto& unit : Result().m_bechallengeTeam) // its number's last digit is its place, from 1
        Enter(unit, kDefenders[(std::max(unit.nID, 1) % 10 + 8) % 9], kRightDown);
    const int layer = RoleData<CPata2Data>().Layer();
    Ctrl("Pic_Bg").Pic(layer > 90 ? 25009 : layer > 50 ? 25008 : 25007);
    m_nLast = GetMSTime();
    Begin(Fights);
}

void CPata2PKState::Enter(const strBattleUnitInfo& unit, fVector2 place, int direction)
{
    constexpr float kScale = 1.5f;
    const bool known = (unit.nID > 10 && unit.nID < 20) || (unit.nID > 20 && unit.nID < 30);
    if (!known || (unit.nType != Player && unit.nType != Monster)) return;
    if (unit.nType == Player) m_Fight.own = unit.nID;
    auto& fighter = m_Fight.fighters[unit.nID] = {.place = place, .hp = unit.nHp, .direction = direction};
    for (const strAction& action : unit.arrAction)
        fighter.steps.push_back({.skill = action.nSkillID,
                                 .effect = action.nEffectID,
                                 .hurt = action.nHurtNum,
                                 .flag = action.nBaoJi,
                                 .target = action.nBeAttackID});

    Ref<CPuppet>& puppet = m_Puppets[unit.nID];
    if (puppet) puppet->detachSelf(); // the later one of a number counts
    puppet = Ref<CPuppet>::make(CPuppet::Look{
        .monster = unit.nType == Monster, .body = unit.nModelID & 0xFFFF, .weapon = unit.nWeaponID & 0xFFFF});
    puppet->scale({kScale, kScale});
    puppet->SetName(unit.szName);
    CUIObject* stage = Ctrl("Fighters").Control();
    if (!stage) stage = Ctrl().Control();
    if (stage) stage->attach(puppet);
}

CPuppet* CPata2PKState::getModelByID(int id) const
{
    const auto found = m_Puppets.find(id);
    return found == m_Puppets.end() ? nullptr : found->second.get();
}

void CPata2PKState::Begin(PHASE phase)
{
    m_Phase = phase;
    Ctrl("Static_ReturnPrevPage").Visible(false);
    for (const char* later : {"pic_awardbg", "Button_Close", "Button_Reset", "Button_OpenBag"})
        Ctrl(later).Visible(phase == Over);
    Ctrl("Button_Over").Visible(phase == Fights);
}

// It goes on until all have come to rest.
void CPata2PKState::Tick()
{
    constexpr int64_t kLongest = 50; // loading took longer
    if (m_Phase == None) return;
    const int64_t now = GetMSTime(), past = std::min(now - std::exchange(m_nLast, now), kLongest);
    ::Show(m_Fight, m_Fight.Tick(now, float(past) / 1'000), [this](int id) { return getModelByID(id); });
    if (m_Phase == Fights && m_Fight.IsOver()) End();
}

void CPata2PKState::End()
{
    constexpr BOX kFirstWon{20082};
    constexpr float kRound = 6.28f;
    const CPata2Data& tower = RoleData<CPata2Data>();
    for (auto& [id, fighter] : m_Fight.fighters) fighter.steps.clear();
    Unask(kEndNow);
    Begin(Over);
    if (!m_Fight.won) {
        Ctrl("pic_awardbg", "AwardText").Text("挑战" + NameOf(tower.Layer()) + "失败");
        return Notice(Told(Result()));
    }
    Ctrl("pic_awardbg", "AwardText").Text("恭喜您挑战" + NameOf(std::max(tower.nextLayer, 1) - 1) + "成功");
    Ctrl("Static_ReturnPrevPage", "Static_Content").Caption("点击【继续挑战】返回到上一层");
    Ctrl("Static_ReturnPrevPage").Visible(CObject_PlayerMySelf::IsNewMan());
    const auto awards = std::exchange(RoleData<strPata2ChallengeResult>().m_arrAward, {}); // once
    for (size_t n = 0; n < awards.size(); ++n) Drop(awards[n], kRound * float(n) / float(awards.size()));
    if (tower.passedLayer <= 1)
        Ask(kFirstWon);
    else
        Notice(Told(Result()));
}

// On the ground round the middle, with its name. What is no thing can't lie there.
void CPata2PKState::Drop(const strRewardItem& award, float turn)
{
    constexpr int kThings[] = {0, 6, 7}; // an item, ingots that are bound or not
    constexpr float kWide = 230, kDeep = 75, kAbove = 160, kSeconds = 0.4f;
    constexpr stage::Size kRoom{160, 30};
    const auto icon = Picture::make(LookOfAward(award.itemType, award.itemID, award.itemCount).icon);
    CUIObject* ground = Ctrl("DropItem").Control();
    if (std::ranges::find(kThings, award.itemType) == std::end(kThings) || !icon || !ground) return;
    const stage::Vec place{kWide * std::cos(turn), kDeep * std::sin(turn)};
    const auto drop = Ref<stage::Node>::make();
    icon->anchor({0.5f, 0});
    drop->attach(icon);
    if (award.itemType == 0) {
        const auto name = CStrokeLabel::create(
            CObject_Item::GetItemName(award.itemID),
            {.font = kGameFont, .size = 20, .edgeWidth = 1, .horizontal = 1, .vertical = 1}, {240, 228, 204}, kRoom);
        name->anchor({0.5f, 1});
        drop->attach(name);
    }
    drop->position({place.x, place.y + kAbove});
    drop->run(Motion::move(place, kSeconds));
    ground->attach(drop);
    m_Drops.push_back(drop);
}

void CPata2PKState::OnPKOver()
{
    if (m_bAgain) return RequestFastPKOver(false);
    const int price = GetMsgBoxPrice(kEndNow);
    if (const int64_t missing = price - Balance(MONEY_Ingot); missing > 0)
        Ask(BOX_TooFewIngots, {missing});
    else
        Confirm(kEndNow, {price});
}

// It may have ended by itself while he was asked.
void CPata2PKState::RequestFastPKOver(bool pays)
{
    if (m_Phase != Fights) return;
    stage::Log::line(pays ? "------------ Request ---------------" : "----------------No Request ---------------");
    if (pays) ModActive()->Request_FastPKOver();
    m_Fight.Finish();
}
