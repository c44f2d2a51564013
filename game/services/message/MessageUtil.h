#pragma once

#include <cstdint>

// Puts the values into the message slots that the texts of an item or a request ask for.
namespace Msg::MessageUtil {

void SetItemDetailArg(uint32_t itemId);
void SetQuestTitleArg(uint32_t questId);
void SetQuestDetailArg(uint32_t questId);
void SetCommonQuestDetailArg(uint32_t questId);

} // namespace Msg::MessageUtil
