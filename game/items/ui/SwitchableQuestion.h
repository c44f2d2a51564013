#pragma once

#include "engine/base/Delegate.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/OptionDialogType.h"

namespace item {

// Asks a question that has a box to tick for never asking it again. Once that is ticked, the answer is yes at once.
void AskUnlessSwitchedOff(COMMONDIALOGPARAM::Defs question, OPTIONDIALOGTYPE::Defs option,
						  Delegate<void(bool isYes)> answered);

}
