Object 'InstancedGrassManager' { InstancedGrassManager {} }
