Object 'CameraManager' { CameraManager {} }
