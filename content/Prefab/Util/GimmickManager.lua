Object 'GimmickManager' { GimmickManager { charaPopParam = 'Assets/ScriptableData/CharacterPopParamData.asset' } }
