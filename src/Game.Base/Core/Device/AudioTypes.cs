namespace Game.Core;

public enum AudioTypes
{
    Default,
    BarrelDie,
    BattleWin,
    BattleLose,
    Button,
    CardAnimation,
    CardPurchase,
    CardUpgrade,
    CoinCollect,
    EnemyDie,
    IdleButton,
    LevelComplete,
    DiamondCollect,
    TimeMachineUpgrade,
    GateUpgrade,
}
