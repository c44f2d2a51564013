#pragma once

#include "engine/base/Delegate.h"

#include <string>

// What windows ask, and what they are told.
enum class DialogType : int { YesNo, OK, Quest, Sleep }; // YesNo and Sleep have two buttons, the others none
enum class DialogButton : int { Yes, No, OK, Cancel };

using DialogClosed = Delegate<void(DialogButton)>; // called once, when the dialog has closed
using DialogTapCheckBox = Delegate<void(bool)>;    // true: checked
using InputFieldDialogClosed = Delegate<void(DialogButton, const std::string&)>;
