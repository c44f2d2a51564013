#pragma once

#include <string_view>

class BTweenGroup;

// Lets animations run while the game is paused.
namespace UIExtensions {

void SetIgnoreTimeScale(BTweenGroup& btg, bool ignoreTimeScale);
void PlayIgnoreTimeScale(BTweenGroup& btg, std::string_view anim);

}
