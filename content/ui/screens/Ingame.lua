-- What lies over the field while the player walks about.
local kit = Include 'ui/Kit'

Object 'Ingame' { kit.Screen(100), UIIngame {} }
