# What both commands share: the packages, and one build folder a purpose. Read with "." from the project's folder.

# A bare machine knows ASCII alone, and Java reads and writes what its machine does.
[ "$(locale charmap 2>/dev/null)" = UTF-8 ] || export LC_ALL=C.UTF-8

# as_root COMMAND: what whoever may do it types
as_root() { command -v sudo >/dev/null && echo "sudo sh -c '$1'" || echo "su - -c '$1'"; }

if [ "$(id -u)" != 0 ] && [ -n "$(find build -maxdepth 2 -user root -print -quit)" ]; then
  echo "Root has built here. To go on with it, please type: $(as_root "chown -R $(id -un) \"$PWD/build\"")"
  exit 1
fi

# Tables to which two people have added rows are merged row by row.
git config merge.rows.driver >/dev/null 2>&1 ||
  git config merge.rows.driver '/usr/bin/python3 -B Resources/Scripts/Rows.py %O %A %B' 2>/dev/null || :

packages="clang-19 libclang-rt-19-dev llvm-19 clang-format-19 lld cmake ninja-build pkg-config libsdl2-dev
  libsdl2-mixer-dev libcurl4-openssl-dev libminizip-dev librapidxml-dev libtinyxml2-dev libjsoncpp-dev
  libopencore-amrnb-dev libfreetype-dev libpng-dev libjpeg62-turbo-dev zlib1g-dev libssl-dev libgles-dev
  libgl1-mesa-dri libegl1 libgtest-dev libgmock-dev libbenchmark-dev default-jdk-headless python3 openssl
  fonts-noto-cjk"

missing() { LC_ALL=C dpkg-query -W -f '${db:Status-Status} ${Package}\n' $packages 2>&1 |
  sed -n 's/^dpkg-query: no packages found matching //p; s/^[^i][a-z-]* //p'; }

install_missing() {
  [ -n "$(missing)" ] || return 0
  if [ "$(id -u)" != 0 ]; then
    list=$(missing | xargs)
    echo "Missing packages. Please type: $(as_root "apt-get update && apt-get install -y --no-install-recommends $list")"
    exit 1
  fi
  echo "Installing:" $(missing)
  ( flock 9
    list=$(missing)
    [ -z "$list" ] || { apt-get -q update && apt-get -q -o DPkg::Lock::Timeout=300 install -y \
      --no-install-recommends $list; } ) 9>/run/lock/client-packages >build/packages.log 2>&1 ||
    { tail build/packages.log; exit 1; }
}

compile() { cmake --build "$folder" ${targets:+--target $targets} >"$folder/log" 2>&1; }

# Headers that the system has updated keep the date of their making, so it is the compiler alone that notices.
outdated() { grep -q 'rebuild precompiled header' "$folder/log" && find "$folder" -name '*.pch' -delete; }

# build FOLDER [cmake option ...]: everything, or the $targets. One at a time builds in a folder.
build() {
  folder=build/$1
  shift
  mkdir -p "$folder"
  [ -f "$folder/.ninja_log" ] || echo "The first build takes some minutes."
  ( flock 7
    [ -f "$folder/build.ninja" ] || cmake -S . -B "$folder" -G Ninja "$@" >build/cmake.log || { cat build/cmake.log; exit 1; }
    compile || { outdated && compile; } || { faults "$folder/log"; exit 1; }
    ! grep -v ^ninja "$folder/log" | grep -A5 'warning:' ) 7>"$folder/lock" || exit 1
}

# What a build says of its faults, without the commands; what many files miss at the link is named once.
faults() {
  { sed "s|^$PWD/||" "$1" | grep -E -A6 '(^|[^_])error: |warning: ' | grep -vE '^(/|FAILED|\[|--$|>>> (referenced|defined) )' | awk '!seen[$0]++'
    grep -E 'ninja: error|CMake Error' "$1"; } | head -60
}
