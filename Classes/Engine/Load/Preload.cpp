#include "Preload.h"

#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Load/TextureCache.h"

namespace {

void Keep(const stage::Ref<stage::Texture>& texture)
{
    static auto& kept = *new std::vector<stage::Ref<stage::Texture>>;
    if (texture && std::ranges::find(kept, texture) == kept.end()) kept.push_back(texture);
}

} // namespace

void LoadIcon()
{
    for (const std::string name :
         {"ArtRes/icon/item", "ArtRes/uibulk/icon/shangcheng", "ArtRes/uibulk/icon/shangcheng2"}) {
        SpriteFrameCache()->load(name + ".plist");
        Keep(TextureCache()->addImage(name + ".png"));
    }
    constexpr int kFirstWords = 5001, kLastWords = 5004; // of the button in an NPC's talk: it would be empty at first
    for (int id = kFirstWords; id <= kLastWords; ++id)
        if (const auto* words = Row<_DBC_UI_PICTURE>(id)) Keep(TextureCache()->addImage(std::string(words->text)));
}

void LoadDefaultModel()
{
    for (int id = 1; id <= 9; ++id)
        if (const auto* model = Row<_DBC_DEFAULT_MODEL>(id)) Keep(TextureCache()->addImage(model->picture));
}
