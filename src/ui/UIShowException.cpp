/*
 * Puts the string from the page's data on screen, once, when the nodes are made.
 */
#include "ui/UIShowException.h"

#include "engine/ui/Text.h"

void UIShowException::Attach() {
    UIPage::Attach();
    GetTransTemplateAllTextShow(*pageObject);
    if (Text* info = RegistCompent<Text>("ExceptionInfo")) info->SetText(Data<std::string>());
}
