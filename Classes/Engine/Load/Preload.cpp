#include "Preload.h"

#include "Engine/Base/Records/Body.h"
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
}

void LoadDefaultModel()
{
    for (int id = 1; id <= 9; ++id)
        if (const auto* model = Row<_DBC_DEFAULT_MODEL>(id)) Keep(TextureCache()->addImage(model->picture));
}
