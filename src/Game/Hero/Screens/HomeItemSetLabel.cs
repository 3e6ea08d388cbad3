/*
 * Shows the name and icon of the active item set and hides itself while there is none. Setup
 * subscribes to set changes, and Init reads the present state. RefreshLabel also works alone, as
 * CollectorsSetLabel uses it.
 */
using Engine;
using Game.Core;
using Game.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Names the active item set on the home screen.</summary>
[HomeWidget(HomeArea.BottomLeft)]
public sealed class HomeItemSetLabel : Kit.Panel, IHomeWidget
{
    private readonly Kit.Icon _icon;
    private readonly Kit.Text _text;

    public HomeItemSetLabel()
        : base("shade")
    {
        Size = new(280, 70);
        HitTest = HitTestMode.None;
        _icon = Add(new Kit.Icon("stat_hero", 66).CenterAt(38, 35));
        _text = Add(new Kit.Text(size: 30) { Color = Kit.Gold }.Inset(74, 2, 8, 2));
    }

    public void Setup() => HeroItemSetController.OnItemSetStatusChanged += (_, _) => RefreshLabel();

    public void Init() => RefreshLabel();

    public void RefreshLabel()
    {
        Active = HeroManager.Instance.ItemSetController.TryGetActiveItemSet(out var set);
        // Without a set the old text and icon stay, but the label is inactive.
        if (set != null)
        {
            _text.Text = RecurringText.Of($"{set.Name} Active");
            _icon.SetSprite(set.Icon);
        }
    }
}
