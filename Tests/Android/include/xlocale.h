// Asked for by the phone's C++ library.
#pragma once
#include <locale.h>
