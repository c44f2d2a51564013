local kit = Include 'ui/Kit'

Object 'HappinessView' { kit.Screen(400), HappinessViewManager {} }
