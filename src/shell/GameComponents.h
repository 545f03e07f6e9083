#pragma once

// Names the game's components for the asset files. Called once, before the first scene is loaded.
void RegisterGameComponents();
