#pragma once
#include <vector>

#include "engine/Component.h"

// Somebody who works in the stage. All of them hurry while a boost speeds up the staff.
class Staff final : public Component {
public:
    static void Hurry(bool on);
    void OnEnable() override;
    void OnDisable() override { std::erase(present, this); }

private:
    void ShowPace() const;
    static inline std::vector<Staff*> present;
    static inline bool isHurrying = false;
};
