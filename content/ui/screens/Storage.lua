local kit = Include 'ui/Kit'

Object 'Storage' { kit.Fill(), StorageController {} }
