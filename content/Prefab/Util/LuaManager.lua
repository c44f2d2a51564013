Object 'LuaManager' { LuaManager {} }
