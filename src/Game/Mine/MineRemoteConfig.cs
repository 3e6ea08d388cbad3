using Game.Data;

namespace Game.Mine;

public sealed class MineRemoteConfig : BaseRemoteSO<MineRemoteData>
{
    public MineRemoteConfig() => key = "mine_config";
}

public sealed class MineRemoteData
{
    public bool IsActive = true;

    /// <summary>Pickaxes regenerate up to this amount plus the stat's bonus.</summary>
    [ValidRange(0, 100_000)]
    public int PickaxeLimit = 25;

    [ValidRange(1, 1_000_000)]
    public float PickaxeCooldownInSeconds = 600;
}
