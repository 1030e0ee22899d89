#include "Host/Scenes/Scenes.h"

namespace host::Scenes {

stage::Ref<stage::Node> crowd() { return nullptr; }

} // namespace host::Scenes
