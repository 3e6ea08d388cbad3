using Game.Data;

namespace Game.Mine;

public sealed class MineRemoteConfig : BaseRemoteSO<MineRemoteData>
{
    public MineRemoteConfig() => (key, data) = ("mine_config", new() { IsActive = true, PickaxeLimit = 25, PickaxeCooldownInSeconds = 600 });
}

public sealed class MineRemoteData
{
    public bool IsActive;

    /// <summary>Pickaxes regenerate up to this amount plus the stat's bonus.</summary>
    [ValidRange(1, 100_000)]
    public int PickaxeLimit;

    [ValidRange(1, 1_000_000)]
    public float PickaxeCooldownInSeconds;
}
