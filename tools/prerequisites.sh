# Sourced by ./play and ./test: makes sure that the SDK, the native libraries and fonts for all languages are there.

has_library() { PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2>/dev/null | grep -F "$1" >/dev/null; }
has_cjk_font() { [ -n "$(find /usr/share/fonts -iname '*CJK*' -print -quit 2>/dev/null)" ]; }

missing_packages() {
  has_library libGL.so.1 || echo libgl1
  has_library libfontconfig.so.1 || echo libfontconfig1
  has_library libEGL.so.1 || echo libegl1
  has_cjk_font || echo fonts-noto-cjk
}

install_packages() {
  local as_root=()
  if [ "$(id -u)" != 0 ]; then
    sudo -n true 2>/dev/null || return 1
    as_root=(sudo -n)
  fi
  echo "Installing $*"
  "${as_root[@]}" apt-get update -qq &&
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null
}

if ! command -v dotnet >/dev/null; then
  echo "Install the .NET 10 SDK, then run this again." >&2
  exit 1
fi

if command -v apt-get >/dev/null; then
  missing=$(missing_packages | xargs)
  [ -z "$missing" ] || install_packages $missing || echo "Please run: sudo apt-get install $missing" >&2
fi
