Object 'SystemDataInfo' { SystemDataInfo {} }
