using Engine;
using Game.Data;

namespace Game.Mine.Screens;

/// <summary>The mine's tints and particle effects. Sizes and speeds are in canvas units.</summary>
[Table]
public sealed class MineAssets
{
    /// <summary>The tints of a brick or chest that has been reached, and of one that hasn't.</summary>
    public Color CellInteractableColor, CellUninteractableColor;
    public Emitter[] SoilCellBreakParticle = [];
    public Emitter[] StoneCellBreakParticle = [];
    public Emitter[] StoneCrackParticle = [];
    public Emitter[] ExplosionParticle = [];

    public static MineAssets Current => Tables.Get<MineAssets>("mine/effects");

    public static Sprite IconOf(CurrencyType currency) => RewardInfoAssetConfig.Current.Dictionary[currency.AsRewardType()].Sprite;
}
