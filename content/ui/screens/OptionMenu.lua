local kit = Include 'ui/Kit'

Object 'OptionMenu' { kit.Screen(590), OptionMenuManager {} }
