local kit = Include 'ui/Kit'

Object 'WorldMapUI' { Object 'Map' { kit.Screen(300), WorldMapManager {} } }
