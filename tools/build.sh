# Installs what is missing and builds: sourced by ./play and ./test.
packages=(cmake ninja-build ccache g++ lld pkg-config libsdl2-dev libpng-dev libfreetype-dev libharfbuzz-dev
    libepoxy-dev liblua5.4-dev libgmp-dev libfmt-dev nlohmann-json3-dev libglm-dev libgtest-dev libbenchmark-dev
    libcurl4-openssl-dev libssl-dev ca-certificates
    fonts-dosis fonts-noto-cjk fonts-noto-color-emoji libegl1 libgles2 libgl1-mesa-dri
    libdecor-0-plugin-1-cairo) # the last draws the title bar under Wayland

install_missing() {
    local installed missing=()
    installed=$(dpkg-query -W -f ' ${Package}:${db:Status-Status} ' "${packages[@]}" 2>/dev/null || true)
    for package in "${packages[@]}"; do
        [[ $installed == *" $package:installed "* ]] || missing+=("$package")
    done
    [ ${#missing[@]} = 0 ] && return
    echo "Installing from the system's packages: ${missing[*]}"
    local root=()
    if [ "$(id -u)" != 0 ]; then
        root=(sudo)
        command -v sudo >/dev/null || { echo "There is no sudo: install them as root, then start again." >&2 && exit 1; }
    fi
    "${root[@]}" apt-get update || true # one source that is gone must not keep the others away
    "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "${missing[@]}"
}

# On a terminal one line says how far it is; warnings and errors stay.
show_progress() { # FOLDER, and what ninja says
    local line clear=
    [ ! -t 1 ] || clear=$'\r\e[K'
    while IFS= read -r line; do
        case $line in
            \[*) [ -z "$clear" ] || printf '%sBuilding in %s/: %s' "$clear" "$1" "${line%% *}" ;;
            "" | --\ * | ninja:\ Entering* | ninja:\ no\ work*) ;;
            *) printf '%s%s\n' "$clear" "$line" ;;
        esac
    done
    printf %s "$clear"
}

build() { # FOLDER [CMAKE OPTION...]
    install_missing
    local source
    source=$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$1/CMakeCache.txt" 2>/dev/null || true)
    [ -z "$source" ] || [ "$source" -ef . ] || rm -rf "$1" # copied or moved: it would build the other folder
    [ -e "$1/build.ninja" ] || cmake -G Ninja -B "$1" "${@:2}" . >/dev/null
    [ -e "$1/bathhouse" ] || echo "Building in $1/, which takes a few minutes the first time ..."
    ninja -C "$1" 2>&1 | show_progress "$1"
}
