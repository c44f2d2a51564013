/*
 * Ties the names used in content to the boot options; all are optional, and the fields start as
 * false.
 */
#include "game/debug/BootOption.h"

DATA_ASSET(BootOption)
void BootOption::Publish(Publisher& option) {
	option.Optional("bootInitialize", &BootOption::BootInitialize);
	option.Optional("enableEnvironment", &BootOption::EnableEnvironment);
	option.Optional("useDebugGameParam", &BootOption::UseDebugGameParam);
	option.Optional("skipTitle", &BootOption::SkipTitle);
}
