// The items with which ore is dug.
#pragma once

constexpr int kPickaxes[] = {325, 326, 327, 727, 728};
