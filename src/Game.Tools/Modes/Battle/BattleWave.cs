namespace Game.Tools;

internal enum BattleWave
{
    /// <summary>Another offer follows at once.</summary>
    None,

    /// <summary>A few strong enemies, who cost few warriors if they get through: the time to invest.</summary>
    Squad,

    /// <summary>Many weak ones, each of whom costs a warrior.</summary>
    Horde,

    /// <summary>The largest horde, or the boss in a battle's last level.</summary>
    Finale,
}
