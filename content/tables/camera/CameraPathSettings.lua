Row 'main_01_03_test' { path = 'Assets/Prefab/Camera/AlongHighStreet.prefab' }
Row 'main01_032_CameraTrackPath' { path = 'Assets/Prefab/Camera/RoundTheSquare.prefab' }
