Object 'SceneChanger' { SceneChanger {} }
