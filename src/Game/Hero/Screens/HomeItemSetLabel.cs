using Engine;
using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Says on the home screen what the active item set gives; a tap leads to the hero.</summary>
[HomeWidget(HomeArea.BottomLeft)]
public sealed class HomeItemSetLabel : Kit.Pressable, IHomeWidget
{
    private readonly Kit.Icon _icon;
    private readonly Kit.Text _text;

    public HomeItemSetLabel()
    {
        Sprite = Assets.Get<Sprite>("shade");
        Size = new(280, 70);
        Clicked += static () => UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        _icon = Add(new Kit.Icon("stat_hero", 66).CenterAt(38, 35));
        _text = Add(new Kit.Text(size: 26) { Color = Kit.Gold }.Inset(74, 2, 8, 2));
    }

    public void Setup() => HeroItemSetController.OnItemSetStatusChanged += (_, _) => RefreshLabel();

    public void Init() => RefreshLabel();

    public void RefreshLabel()
    {
        Active = HeroManager.Instance.ItemSetController.TryGetActiveItemSet(out var set);
        if (set != null)
        {
            _text.Text = RecurringText.Of($"{set.Name} set\n{HeroShortcuts.DescribeBonus(set)}");
            _icon.SetSprite(set.Icon);
        }
    }
}
