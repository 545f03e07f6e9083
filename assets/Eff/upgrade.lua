-- Coins that jump off a button with every purchase.
return with({ Rect = { size = { 1, 1 } } }, thrown("UIAtlas/Bath_Main/lobby_icon1", 4, 15, 80))
