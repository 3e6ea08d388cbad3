using Engine;

namespace Game.Hero.Screens;

/// <summary>The hero screen of one item generation.</summary>
public abstract class BaseHeroTabController : Element
{
    private bool _isStale;

    protected BaseHeroTabController(HeroTab heroTab)
    {
        HeroTab = heroTab;
        Anchor = Anchor.Fill;
    }

    public HeroTab HeroTab { get; }

    public HeroDisplayContainer Display { get; protected set; } = null!;

    public abstract void SubscribeEvents();

    /// <summary>Creates the views; called when the tab is first shown.</summary>
    public abstract void Build();

    public abstract void OnTabFocus();

    public abstract void OnTabUnfocus();

    public abstract void InitItemBoostsInfoPanel();

    public abstract void OnItemSlotClicked(HeroItemSlotType slotType);

    /// <summary>The rule for the dot on the tab's button.</summary>
    public abstract bool ShouldEnableIndicator();

    /// <summary>The rule for the dot on the panel's bar button.</summary>
    public abstract bool ShouldEnablePanelIndicator();

    /// <summary>Asks for one refresh in the next frame: opening or merging in bulk raises hundreds of events at once.</summary>
    public void Invalidate() => _isStale = true;

    protected abstract void RefreshViews();

    protected override void Update()
    {
        if (!_isStale)
        {
            return;
        }

        _isStale = false;
        HeroTab.RefreshIndicator();
        if (HeroTab.IsShown)
        {
            RefreshViews();
        }
    }
}
