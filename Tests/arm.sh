# The client on phones' processors. For 64 bits it is built, runs its tests in an emulator, and is played there as phones
# have it; for 32 bits the compiler reads all of it so. Read with "." by ./test --arm.

. Tests/android.sh
packages="$packages qemu-user-static"

# libraries ARCHITECTURE: what the client is linked to, in a folder of its own. The system stays as it is.
libraries() {
  root=$PWD/build/$1
  [ ! -f "$root/whole" ] || return 0
  echo "Fetching the libraries for $1."
  mkdir -p "$root/apt/lists/partial" "$root/apt/archives/partial" && : >"$root/apt/status"
  apt="apt-get -q -o APT::Architecture=$1 -o APT::Architectures=$1 -o Dir::State=$root/apt
    -o Dir::State::status=$root/apt/status -o Dir::Cache=$root/apt"
  { $apt update && $apt install -y --no-install-recommends --download-only libstdc++-12-dev default-jre-headless \
    $(printf '%s\n' $packages | grep '^lib'); } >"build/$1.log" 2>&1 || { tail "build/$1.log"; exit 1; }
  for package in "$root"/apt/archives/*.deb; do dpkg -x "$package" "$root" || exit 1; done
  [ -d "$root/lib" ] || ln -s usr/lib "$root/lib" # from Debian 13 on no library brings it
  find "$root" -type l -lname '/*' -printf '%p %l\n' | while read -r link to; do ln -snfr "$root$to" "$link"; done
  rm -rf "$root/apt"
  touch "$root/whole"
}

# readable NAME ROOT OPTION ...: whether the compiler understands each source that way, with the libraries of that root
readable() {
  echo "Reading all sources for $1."
  header=build/$1.pch root=$2 java=$(realpath "$(command -v javac)")
  java=${java%/bin/javac}/include
  shift 2
  set -- "$@" -std=c++20 -IPlatform -IClasses -Ibuild/arm "-I$java" "-I$java/linux" \
    $(PKG_CONFIG_SYSROOT_DIR=$root PKG_CONFIG_LIBDIR=$(echo "$root"/usr/lib/*/pkgconfig) \
      pkg-config --cflags freetype2 sdl2 SDL2_mixer minizip jsoncpp)
  clang++-19 "$@" -x c++-header Platform/Stage/Standard.h -o "$header" &&
    find Classes Platform -name '*.cpp' -print0 |
    xargs -0 -n 8 -P "$(nproc)" clang++-19 "$@" -fsyntax-only -include-pch "$header" || exit 1
}

install_missing
libraries arm64
libraries armhf
build arm --toolchain Tests/arm.cmake -DOPTIMISE=ON # as phones have it
readable "32 bits" "$PWD/build/armhf" --target=arm-linux-gnueabihf --sysroot="$PWD/build/armhf" \
  -D__ANDROID__ -D__ANDROID_API__=24 -stdlib=libc++ -fexperimental-library -isystem Tests/Android/include
tests build/arm "${2:-}" || exit 1
[ -n "${2:-}" ] ||
  JAVA="qemu-aarch64-static -L build/arm64 $(echo build/arm64/usr/lib/jvm/java-??-*/bin/java)" \
    phone arm-phone --toolchain Tests/arm.cmake -DOPTIMISE=ON
