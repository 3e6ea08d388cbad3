using Engine;

namespace Game.Ui;

/// <summary>One step of a feature info dialog.</summary>
/// <param name="icon">The sprite's name.</param>
public sealed class FeatureViewData(string info, string icon)
{
    public string Info { get; } = info;

    public Sprite Icon { get; } = Assets.Get<Sprite>(icon);
}
