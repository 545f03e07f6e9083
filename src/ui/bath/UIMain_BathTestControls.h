#pragma once
#include "ui/bath/UIMain_Bath.h"

// Builds for testers: the coin and the income icon open controls that change what the player owns.
class UIMain_Bath::TestControls final : public Part {
public:
    TestControls(UIMain_Bath& page, Buttons& buttons);

private:
    void OnClickGM() const;

    Node* ObjDebug = nullptr;
    Text* txtGM = nullptr;
};
