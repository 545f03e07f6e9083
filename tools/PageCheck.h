#pragma once

// Opens every page of the bath house in every language, late in the game and with the longest amounts. Prints each text
// that is cut or has shrunk below 80 %, each touch target that is too small, and each button that something covers.
void CheckPages();
