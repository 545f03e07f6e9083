#!/usr/bin/env bash
# Films a start and the way to the next stage in a real window, and prints when the picture stood still:
#     bench/film.sh BUILD [SAVE]
# The films stay in BUILD/start.mkv and change.mkv. Needs Xvfb, openbox and ffmpeg.
set -euo pipefail
build=$(realpath "$1")
save=$(realpath "${2:-$(dirname "$0")/../tests/saves/rich.json}")
folder=$(mktemp -d)
started=()
finish() {
    [ ${#started[@]} = 0 ] || kill "${started[@]}" 2>/dev/null || true
    wait
    rm -rf "$folder"
}
trap finish EXIT

# The next stage costs whatever it wants.
sed -E 's/("coinStr": *)"[0-9]*"/\1"1'"$(printf '0%.0s' {1..60})"'"/g' "$save" >"$folder/save.json"
next=$(($(sed -nE 's/.*"sceneID": *([0-9]+), *"bathStageDataList".*/\1/p' "$save" | grep . || echo 0) + 1))
cat >"$folder/play" <<PLAY
--save $folder/save.json
--no-tutorial
--mute
--now 2020-01-01 10:00:00
wait-for UIMain_Bath
wait 5
press UIMain_Bath/SetMainShow/UpButtonGroup/NewcityBtn
wait 1
press UICreateScene_Bath/Scroll View/Viewport/Content/city_$next/Button_$next
wait 1
wait-for UIMain_Bath
wait 3
PLAY

mkfifo "$folder/display"
Xvfb -displayfd 3 -screen 0 720x1280x24 3>"$folder/display" 2>/dev/null &
started+=($!)
DISPLAY=:$(cat "$folder/display")
export DISPLAY
openbox 2>/dev/null &
started+=($!)
sleep 1

film() { # NAME
    ffmpeg -nostdin -loglevel error -y -f x11grab -draw_mouse 0 -framerate 60 -video_size 720x1280 -i "$DISPLAY" \
        -fps_mode passthrough -c:v libx264rgb -preset ultrafast -qp 0 "$build/$1.mkv" &
    camera=$!
    started+=("$camera")
    sleep 0.5
}
cut() { # NAME: when did it go without a new picture for longer than 100 ms? A page at rest does, too.
    kill -INT "$camera"
    wait "$camera" || true
    ffmpeg -nostdin -loglevel error -i "$build/$1.mkv" -fps_mode passthrough -f framemd5 - | awk -F', *' -v name="$1" '
        /^#tb/ { split($0, base, /[ \/]/) }
        /^#/ { next }
        {
            now = $3 * base[3] / base[4]
            if ($6 == picture) next
            if (pictures++ > 2 && now - since > 0.1) still = still sprintf(", %.0f ms from %.1f s on", (now - since) * 1000, since)
            picture = $6
            since = now
        }
        END { printf "%s: %d pictures in %.1f s%s\n", name, pictures, now, still ? "; still for" substr(still, 2) : "" }'
}

film start
"$build/bathhouse" --save-dir "$folder/saves" --play "$folder/play" &
game=$!
started+=("$game")
until grep -qs "is open" "$folder/saves/log.txt" || ! kill -0 "$game"; do sleep 0.1; done
sleep 2
cut start
film change
wait "$game"
cut change
