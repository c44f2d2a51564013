#pragma once

#include <string_view>

namespace Log {

// One function may hear of each error that is written; null ends that. It must not log.
void SetErrorListener(void (*listener)(std::string_view text));

} // namespace Log
