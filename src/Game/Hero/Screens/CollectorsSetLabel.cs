using Game.Screens;

namespace Game.Hero.Screens;

/// <summary>Tells on the results screen that the item set which raises the earnings is active.</summary>
public sealed class CollectorsSetLabel : ResultsSection
{
    private readonly HomeItemSetLabel _label = new() { LocalScale = new(1.3f) };

    public CollectorsSetLabel()
    {
        Size = new(400, 96);
        Add(_label);
    }

    public override bool IsAboveEarnings => true;

    public override void Init()
    {
        Active = HeroManager.Instance.ItemSetController.IsItemSetActive(HeroManager.Instance.ItemConfig.CollectorsSet.Key);
        _label.RefreshLabel();
    }
}
