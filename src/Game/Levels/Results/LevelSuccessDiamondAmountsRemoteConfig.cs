using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>Diamond prices of the first, second and later reward multiplications.</summary>
[Table]
public sealed class LevelSuccessDiamondAmountsRemoteConfig : BaseRemoteSO<DiamondAmountsData>;

public sealed class DiamondAmountsData
{
    public float[] _diamondAmounts = [];
}
