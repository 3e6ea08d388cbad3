using Engine;

namespace Game.Ui;

/// <summary>Looks up shared UI sprites.</summary>
public static class GenericUIAssets
{
    /// <summary>The arrow between two steps of a feature info dialog. Callers mirror the right-pointing arrow to point it left.</summary>
    public static Sprite GetFeatureInfoArrowSprite(FeatureInfoViewHorizontalPosition position) =>
        Assets.Get<Sprite>(position == FeatureInfoViewHorizontalPosition.Middle ? "step_arrow_down" : "step_arrow_right");
}
