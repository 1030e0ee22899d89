# The client as phones have it, with an app that plays it: Tests/Android. Read with "." by ./test --phone and --arm.

packages="$packages libc++-19-dev"

# The source of jsoncpp, for which Debian has no library that fits this C++ library.
jsoncpp() {
  lists=$PWD/build/sources
  [ ! -d build/jsoncpp ] || return 0
  mkdir -p "$lists/partial" build/jsoncpp.new
  set -- -q -o Dir::State::Lists="$lists"
  ( cd build/jsoncpp.new && apt-get "$@" update &&
    apt-get "$@" indextargets --format 'deb-src $(REPO_URI) $(CODENAME) $(COMPONENT)' 'Created-By: Packages' \
      'Origin: Debian' | sort -u >"$lists.list" &&
    set -- "$@" -o Dir::Etc::SourceList="$lists.list" -o Dir::Etc::SourceParts=/dev/null && apt-get "$@" update &&
    apt-get "$@" source --download-only --tar-only libjsoncpp && tar -xf ./*.tar.* --strip-components=1
  ) >build/jsoncpp.log 2>&1 || { tail build/jsoncpp.log; exit 1; }
  mv build/jsoncpp.new build/jsoncpp
  rm -rf "$lists" "$lists.list"
}

# phone FOLDER [cmake option ...]: builds the client there, and plays it.
phone() {
  install_missing
  jsoncpp
  build "$@" -DCMAKE_PROJECT_client_INCLUDE=Tests/Android/Platform.cmake
  timeout 10m ./run --phone "build/$1"
}
