using Engine;
using Game.Data;

namespace Game.Mine.Screens;

/// <summary>The mine's particle effects. Their sizes and speeds are in canvas units.</summary>
[Table]
public sealed class MineAssets
{
    public Emitter[] SoilBreak = [], StoneBreak = [], Crack = [], Explosion = [];

    public static MineAssets Current => Tables.Get<MineAssets>("mine/effects");

    public static Sprite IconOf(CurrencyType currency) => RewardInfoAssetConfig.Current.Dictionary[currency.AsRewardType()].Sprite;
}
