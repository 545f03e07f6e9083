-- How the world map of the zoo looks and moves.
return { name = "world_map_config", WorldMapConfig = { starSprite = "UIAtlas/UIItemIcon/Star" } }
