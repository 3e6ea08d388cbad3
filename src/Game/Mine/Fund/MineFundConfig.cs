using Engine;
using Game.Offers;

namespace Game.Mine;

/// <summary>The mine's funds; a unit is one metre.</summary>
[Table]
public sealed class MineFundConfig : FundConfig
{
    public static MineFundConfig Current => Tables.Get<MineFundConfig>("mine/fund");
}
