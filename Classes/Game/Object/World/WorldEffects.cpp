#include "WorldEffects.h"

#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/Sound.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/World/FloatingNumber.h"
#include "Game/Object/World/PlayerNPC.h"
#include "Game/Object/World/Surface.h"
#include "Stage/Screen.h"

namespace {

// Calls with the sound engine and the file of a row.
template <class F> int WithSound(int sound, F&& call)
{
    const auto* row = Row<_DBC_SPECIAL_SOUND>(sound);
    CSoundEngine* engine = CSoundEngine::GetMe();
    return row && engine ? call(*engine, row->folder + "/" + row->file) : 0;
}

// Which play, the oldest first. One leaves the list every ten seconds, whether it has ended or not.
struct Playing {
    std::deque<int> effects;
    int64_t trimmed = 0;
};
Playing& SceneEffects()
{
    static auto& one = *new Playing;
    return one;
}

// A tap gives the same effect again and again; so do some others.
bool ComesTooSoon(int kind)
{
    constexpr int soon = 1'000;
    static int lastKind = -1;
    static int64_t lastTime = 0;
    const bool repeats = kind == 8 || kind == 9 || kind == 26 || kind == 27;
    const int64_t now = GetMSTime();
    if (repeats && kind == lastKind && now - lastTime < soon) return true;
    lastKind = kind;
    lastTime = now;
    return false;
}

} // namespace

void PreLoadSpecicalSound(int sound)
{
    WithSound(sound, [](CSoundEngine& engine, const std::string& path) { return engine.PreLoadEffectSound(path), 0; });
}

void UnLoadSpecicalSound(int sound)
{
    WithSound(sound, [](CSoundEngine& engine, const std::string& path) { return engine.UnLoadEffect(path), 0; });
}

int PlaySpecialSound(int sound, bool loop)
{
    if (IsShowing(WND_LoadingState)) return 0;
    return PlaySoundOf(Row<_DBC_SPECIAL_SOUND>(sound), loop);
}

int PlaySoundOf(const _DBC_SKILL_SOUND* row, bool loop)
{
    constexpr int leastInterval = 200;
    CSoundEngine* engine = CSoundEngine::GetMe();
    return row && engine ? engine->PlayEffectSound(row->folder + "/" + row->file, loop, leastInterval) : 0;
}

void StopSound(int64_t number)
{
    if (number > 0 && CSoundEngine::GetMe()) CSoundEngine::GetMe()->StopEffect(number);
}

int64_t PlayTousleEffect(int kind, CObject_PlayerNPC* creature, const STousle& how)
{
    if (ComesTooSoon(kind)) return -1;
    const auto* row = Row<_DBC_TOUSLE_EFFECT>(kind);
    if (!creature || !row) return -1;
    const SAnimation animation{.folder = row->animation.folder,
                               .sheet = row->animation.sheet,
                               .frames = row->animation.frames,
                               .frameMs = row->animation.time,
                               .repeat = row->plays >= 1 ? int(row->plays) : how.repeat,
                               .keepSeconds = row->plays,
                               .layer = how.layer,
                               .scale = how.scale,
                               .anchor = how.anchor};
    const fVector3 place{how.place.x + row->x, how.place.y + row->y, 0};
    return creature->GetSurfaceMgr().AddTousleEffect(animation, place, how.atCreature);
}

stage::Ref<CObject_Emitter> PlaySceneEffect(int effect, int seconds, stage::Vec place)
{
    auto& playing = SceneEffects().effects;
    if (std::ranges::find(playing, effect) != playing.end()) return nullptr;
    playing.push_back(effect);
    const auto emitter = CObject_Emitter::create(effect);
    if (!emitter) return nullptr;
    CRenderSystem::AddSenceChild(LAYER_TARGET, emitter);
    if (const auto* row = Row<_DBC_PARTICLE>(effect)) {
        const stage::Size screen = stage::Screen::design();
        emitter->position({screen.w / 2, screen.h});
        for (const int linked : row->linked)
            if (linked > 0) PlaySceneEffect(linked, seconds, place);
    } else {
        emitter->position(place);
    }
    emitter->pushPath(std::make_unique<CPlaySceneEffectPath>(float(seconds)));
    emitter->PlayEffect();
    return emitter;
}

void TickSceneEffects()
{
    constexpr int interval = 10'000;
    auto& [effects, trimmed] = SceneEffects();
    if (GetMSTime() - trimmed < interval) return;
    trimmed = GetMSTime();
    if (!effects.empty()) effects.pop_front();
}
