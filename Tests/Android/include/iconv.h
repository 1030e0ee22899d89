// GNU's iconv, which a phone's builder brings along. That of the C library is one.
#pragma once
#include_next <iconv.h>
#define _LIBICONV_VERSION 0x0111
