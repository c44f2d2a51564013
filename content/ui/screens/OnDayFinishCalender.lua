local kit = Include 'ui/Kit'

Object 'OnDayFinishCalender' { kit.Screen(450), OnDayFinishCalenderControll {} }
