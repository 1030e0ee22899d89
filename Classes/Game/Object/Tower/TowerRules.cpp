#include "TowerRules.h"

#include "Engine/Base/Records/Tower.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Tower/PlayerRecords.h"

bool IsPassed(const _DBC_PATA& floor) { return GetAchieveSystem()->IsAchieveFinished(floor.passed); }

bool MayEnter(const _DBC_PATA& floor)
{
    return floor.open == floor.passed || GetAchieveSystem()->IsAchieveFinished(floor.open);
}

int OpenChapters(int reached, int floors)
{
    const int chapters = (floors + kFloorsOfChapter - 1) / kFloorsOfChapter;
    return std::clamp(reached / kFloorsOfChapter + 1, 1, std::max(chapters, 1));
}

int OpenSections(int passedLayer)
{
    const auto* next = Row<_DBC_PATA2>(std::min(passedLayer + 1, CPata2Data::kLayers));
    const auto* passed = Row<_DBC_PATA2>(passedLayer);
    return next ? next->section : passed ? passed->section : 1;
}

std::vector<const _DBC_PATA2*> ListedLayers(int section, int passedLayer)
{
    constexpr int kAhead = 5;
    std::vector<const _DBC_PATA2*> layers;
    for (const auto& layer : Rows<_DBC_PATA2>())
        if (layer.section == section && layer.id <= passedLayer + 1 + kAhead) layers.push_back(&layer);
    std::ranges::sort(layers, std::greater(), [](const _DBC_PATA2* layer) { return int(layer->id); });
    return layers;
}

// What he has won once is swept from below.
LAYER_OFFER OfferOf(const CPata2Data& tower)
{
    if (tower.nextLayer <= 0) return LAYER_OFFER::None; // the server has told nothing yet
    if (tower.nextLayer > tower.passedLayer) return tower.passedLayer > 0 ? LAYER_OFFER::Refresh : LAYER_OFFER::None;
    return tower.sweeping ? LAYER_OFFER::StopSweep : LAYER_OFFER::Sweep;
}
