-- Sparks where a reward arrives.
return with({ Rect = { size = { 1, 1 } } }, thrown("looks/spark", 12, 11, 20, true))
