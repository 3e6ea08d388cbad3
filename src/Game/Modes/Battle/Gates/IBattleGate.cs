using Game.Levels;

namespace Game.Modes;

/// <summary>A gate that the crowd takes by running through it. <see cref="BattleGateChoice"/> decides when.</summary>
internal interface IBattleGate
{
    bool IsOpen { get; }

    /// <summary>True if taking it costs something.</summary>
    bool IsBad { get; }

    /// <summary>Metres from its middle to its poles, before its scale.</summary>
    float HalfWidth { get; }

    /// <summary>Gives what the gate offers, and closes it.</summary>
    void Take(IPlayer player);

    void Close();
}
