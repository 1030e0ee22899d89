// The phone that a test plays on. The first one of a process stays.
#pragma once
#include "Engine/Base/PlatformHelper.h"

namespace test {

template <class Phone> void playOn()
{
    static class : public CPlatformHelperFactory {
        CPlatformHelper* getHelper() override { return new Phone; }
    } phones;
    CPlatformHelperFactory::registerFactory(phones);
}

} // namespace test
