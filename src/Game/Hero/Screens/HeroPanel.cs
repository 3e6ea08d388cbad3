using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Hosts the tabs of the hero, the pets and the champions.</summary>
[SlidingPanel(1)]
public sealed class HeroPanel() : TabbedPanel(NavigationState.Hero, "Hero", "hero_portrait")
{
    protected override bool ShowsIndicator => !IsFocused && base.ShowsIndicator;

    public override void Setup(int panelIndex, Action onButtonClick)
    {
        base.Setup(panelIndex, onButtonClick);
        CurrencyManager.OnBalanceChanged += BalanceChanged;
    }

    /// <summary>Balances change all the time during a run; the dot is refreshed anyway when the menu reopens.</summary>
    private void BalanceChanged(CurrencyType currency)
    {
        if (MenuButton.ActiveInScene)
        {
            RefreshIndicator();
        }
    }
}
