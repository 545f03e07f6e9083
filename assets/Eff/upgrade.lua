-- Coins that hop over the upper edge of a button with every purchase.
return with({ Rect = { min = { 0.5, 1 }, max = { 0.5, 1 }, size = { 1, 1 } } }, hopping("UIAtlas/Bath_Main/lobby_icon1", 3, 13, 76))
