using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Hosts the hero screen of the item generation that the remote switch selects.</summary>
[PanelTab(NavigationState.Hero, 0)]
public sealed class HeroTab() : PanelTabBase("HERO")
{
    public BaseHeroTabController Controller { get; private set; } = null!;

    public override List<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    public override List<CurrencyType> FeatureCurrenciesToDisplay => [CurrencyType.CommonKey];

    public override bool ShouldEnablePanelIndicator => !IsLocked && Controller.ShouldEnablePanelIndicator();

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        Controller = Content.Add<BaseHeroTabController>(HeroManager.Instance.UseItemSets ? new HeroTabV2Controller(this) : new DefaultHeroTabController(this));
        base.Setup(tabButton, panel);
        Controller.SubscribeEvents();
        foreach (var currency in (CurrencyType[])[CurrencyType.CommonKey, CurrencyType.RareKey, CurrencyType.Diamond])
        {
            CurrencyManager.Instance.Currencies[currency].OnCurrencyChanged += _ => Controller.Invalidate();
        }
    }

    public override void Init()
    {
        base.Init();
        RefreshIndicator();
    }

    public override void OnTabFocus()
    {
        base.OnTabFocus();
        RefreshIndicator();
    }

    public override void OnTabUnfocus()
    {
        base.OnTabUnfocus();
        RefreshIndicator();
    }

    public void RefreshIndicator()
    {
        SetIndicator(!IsFocused && !IsLocked && Controller.ShouldEnableIndicator());
        RefreshPanelIndicator();
    }

    protected override void Build() => Controller.Build();

    protected override void OnShown() => Controller.OnTabFocus();

    protected override void OnHidden()
    {
        DialogLocator.GetAll().ForEach(static dialog => dialog.Exit());
        Controller.OnTabUnfocus();
    }
}
