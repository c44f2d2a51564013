Object 'EffectManager' { EffectManager {} }
