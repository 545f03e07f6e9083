#pragma once
#include "engine/BigInt.h"
#include "ui/ScrollGridVertical.h"
#include "ui/UIPage.h"

struct PenguinLittleZooModuleData;

// A page over the main page of the zoo. The buttons there are away while it is open, and come back whatever closes it.
class ZooPage : public UIPage {
public:
    explicit ZooPage(std::string uiPath, std::string closeButton = "CloseButton", UIType type = UIType::Fixed);
    void Attach() override;
    void Active() override;
    void Hide() override;

    const std::string closeButton;  // its path

protected:
    static std::vector<int> GetAllLittleZooID();                        // the pens, in the order in which they open
    static PenguinLittleZooModuleData* FindLittleZoo(int littleZooID);  // null: it can't be opened yet
    static const BigInt& Coins();
    static const BigInt& Hearts();

    static void SetBar(const Node& part, std::string_view path, float amount);
    static void SetPrice(const Node& part, std::string_view path, const BigInt& price, bool isMax);
    // What a tap on a button in a cell does, with the sound and the movement of a press.
    static Button& SetClick(const Node& part, std::string_view path, std::function<void()> onClick, bool isClickable);

    // A list that makes its cells from the one that the template has.
    ScrollGridVertical& AddList(std::string_view list, std::string_view cell,
                                std::function<void(const Node&, int)> fill);
};
