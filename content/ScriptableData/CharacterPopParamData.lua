-- How many small creatures may jump out of trees, stones, grass and finds.
CharacterPopParamData { allLimit = 20, limitArea = 5 }
