using Game.Data;

namespace Game.Modes;

/// <summary>The rewards of one tower floor.</summary>
public sealed class TowerRewardConfig
{
    public List<CurrencyModification> Rewards = [];
}
