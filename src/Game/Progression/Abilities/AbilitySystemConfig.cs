using Engine;
using Game.Core;
using Game.Data;

namespace Game.Progression;

[Table]
[WarmUp("progression/abilities")]
public sealed class AbilitySystemConfig
{
    /// <summary>In display order. The tutorial hands out the first.</summary>
    public List<AbilityConfig> AbilityConfigs = [];

    public int AbilityPrice;
    public int AbilityBundlePrice;
    public RaritySet RaritySet = null!;

    public static AbilitySystemConfig Current => Tables.Get<AbilitySystemConfig>("progression/abilities");
}
