#include "engine/Ref.h"

// Not inline: the compiler would see a use after deletion where two handles share a mark.
void Tracked::Release(Mark* mark) {
    if (--mark->holders == 0) delete mark;
}
