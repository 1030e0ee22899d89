# Makes a phone of the machine that is built for: its C++ library, and a small one of our own in place of the platform's.
# For -DCMAKE_PROJECT_client_INCLUDE; ./test --phone does it.
set(ANDROID ON)
add_compile_definitions(__ANDROID__ __ANDROID_API__=24)
add_compile_options(-stdlib=libc++)
add_link_options(-stdlib=libc++)

file(GLOB jni /usr/lib/jvm/java-??-*/include /usr/lib/jvm/java-??-*/include/linux)
include_directories(SYSTEM Tests/Android/include ${jni})

# It has jsoncpp, too: Debian's own is built for another C++ library.
file(GLOB sources CONFIGURE_DEPENDS Tests/Android/*.cpp build/jsoncpp/src/lib_json/*.cpp)
add_library(android SHARED ${sources})
target_compile_features(android PRIVATE cxx_std_20)
target_include_directories(android PRIVATE Platform build/jsoncpp/include)
target_precompile_headers(android PRIVATE <Stage/Standard.h>)
target_link_libraries(android PRIVATE EGL GLESv2)
add_library(log INTERFACE) # lies in the same one
set(Iconv_INCLUDE_DIR ${CMAKE_SOURCE_DIR}/Tests/Android/include)
set(Iconv_LIBRARY c)

find_package(Java 17 REQUIRED COMPONENTS Development)
include(UseJava)
file(GLOB sources CONFIGURE_DEPENDS Tests/Android/*.java)
add_jar(app SOURCES ${sources} Host/Game.java Host/QrtnInterfaces.java)
