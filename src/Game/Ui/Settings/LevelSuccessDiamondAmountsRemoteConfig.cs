using Engine;

namespace Game;

/// <summary>The prices of the first, second and later multiplications.</summary>
[Table]
public sealed class LevelSuccessDiamondAmountsRemoteConfig : BaseRemoteSO<DiamondAmountsData>;

public sealed class DiamondAmountsData
{
    public float[] _diamondAmounts = [];
}
