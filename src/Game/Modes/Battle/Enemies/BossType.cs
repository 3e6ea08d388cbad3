namespace Game.Modes;

public enum BossType
{
    Spartan = 1,
    Samurai = 2,
    Mafia = 3,
    Soldier = 4,
}
