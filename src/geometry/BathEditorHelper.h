#pragma once

// Brings what is set up for a stage into the loaded scene: its camera, and, for those who look at them, the places of
// its buildings and its ways as trees of nodes.
struct BathEditorHelper {
    static void LoadCamera(int sceneID);
    static void LoadPath(int sceneID);  // a node for each way, below it its points

    // Nobody calls these yet.
    static void LoadBuildIn(int sceneID);  // a node for each building, below it its places by kind
};
