#!/usr/bin/env bash
# What players wait for in two builds, side by side: bench/compare.sh OLD_BUILD NEW_BUILD [ROWS]
# The builds take turns, on the same house and seed; of three runs each the lowest figures are shown. ROWS is a regular
# expression.
set -euo pipefail
rows=${3:-FrameOfFullHouse|Start|ChangeOfStage|BuildARoom|Pan}
printf '%-44s %26s   %26s\n' '' "$1" "$2"
printf '%-44s %8s %8s %8s   %8s %8s %8s\n' row ms 'ms cpu' MiB ms 'ms cpu' MiB
"$2/benches" --benchmark_list_tests --benchmark_filter="$rows" | while read -r row; do
    for turn in 1 2 3; do
        for build in "$1" "$2"; do
            "$build/benches" --benchmark_filter="^$row\$" --benchmark_format=csv 2>/dev/null |
                awk -F, -v build="$build" '
                    $1 == "name" { for (i = 1; i <= NF; i++) column[$i] = i }
                    /^"/ { print build, $column["real_time"], $column["\"cpu\""], $column["\"MiB\""] }'
        done
    done | awk -v row="${row%/iterations*}" -v old="$1" -v new="$2" '
        { for (i = 2; i <= 4; i++) if (!(($1, i) in least) || $i < least[$1, i]) least[$1, i] = $i }
        END {
            printf "%-44s", row
            for (i = 2; i <= 4; i++) printf " %8.1f", least[old, i]
            printf "  "
            for (i = 2; i <= 4; i++) printf " %8.1f", least[new, i]
            print ""
        }'
done
