Object 'EnvironmentManager' { EnvironmentManager {} }
