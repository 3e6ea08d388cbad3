/*
 * Creates a card for each configured champion once and afterwards only refreshes and rearranges
 * the cards. OrderViews does this both when the tab is shown, through Init, and on each
 * OnDataChanged. OnStateChange follows the tab's picking modes: it pulses the owned cards while a
 * slot waits for a champion, and dims the list while a champion waits for a slot.
 */
using Engine;
using Game.Core;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>One card per champion: the owned ones by rarity and level, then the locked ones in unlock order.</summary>
public sealed class ChampionsInventoryContainer : CollectionList
{
    private readonly List<Kit.Card> _placeholders = [];

    public ChampionsInventoryContainer(ChampionsTab tab)
        : base(columns: 3, new(Kit.Card.Width, Kit.Card.Height), new("CHAMPIONS TO UNLOCK") { Size = new(1032, 72) })
    {
        foreach (var champion in Config.Champions)
        {
            ChampionInventoryViews[champion.ChampionType] = ScrollView.Content.Add(new ChampionInventoryView(champion, tab));
        }

        for (int i = 0; i < Config.PlaceholderComingSoonChampionCount; i++)
        {
            _placeholders.Add(ScrollView.Content.Add(new Kit.Card()));
            _placeholders[i].ShowLocked("Coming soon");
        }

        ClickBlocker.Color = Kit.Outline.Fade(0.55f);
        // The blocker is active only while the player chooses a slot to swap, so a click on the
        // dimmed list cancels that choice.
        ClickBlocker.Clicked += () => tab.SetState(ChampionTabState.Default);
        tab.OnDataChanged += () => OrderViews();
        tab.OnStateChange += OnStateChange;
    }

    public Dictionary<ChampionType, ChampionInventoryView> ChampionInventoryViews { get; } = [];

    public void Init()
    {
        // The index is the card's place in the sorted list, not in the configuration, so the
        // animation follows what the player sees.
        foreach (var (index, view) in OrderViews().Index())
        {
            view.PlayEnableAnimation(index);
        }

        ScrollView.FocusOnTop();
    }

    /// <summary>Scrolls a champion's card into view.</summary>
    public ChampionInventoryView Reveal(ChampionType championType)
    {
        // Throws for a type that has no card, that is, one missing from the configuration.
        ScrollView.FocusOnItem(ChampionInventoryViews[championType]);
        return ChampionInventoryViews[championType];
    }

    private List<ChampionInventoryView> OrderViews()
    {
        var views = ChampionInventoryViews.Values.ToList();
        // Comes before the sorting, which reads the state of the views.
        views.ForEach(static view => view.Refresh());
        // The sort is stable, so champions of equal rarity and level keep their configured order.
        var unlocked = views.Where(static view => view.IsChampionUnlocked)
            .OrderByDescending(static view => view.Champion.Rarity.Quality)
            .ThenByDescending(static view => Save.GetChampionLevel(view.Champion.ChampionType)).ToList();
        var locked = views.FindAll(static view => !view.IsChampionUnlocked);
        // The placeholders are arranged after the locked cards but left out of the result, so Init
        // doesn't animate them.
        Arrange(unlocked, [.. locked, .. _placeholders], bottomSpace: 50);
        return [.. unlocked, .. locked];
    }

    private void OnStateChange(ChampionTabState state)
    {
        bool isPicking = state == ChampionTabState.ClickChampionToAssignToSlot;
        ClickBlocker.Active = state == ChampionTabState.ClickSlotToSwapChampions;
        foreach (var view in ChampionInventoryViews.Values)
        {
            view.SetPulsing(isPicking && view.IsChampionUnlocked);
        }

        if (isPicking)
        {
            // Owned cards are arranged first, so the top of the list is where the player can pick
            // one.
            ScrollView.DoFocusOnTop(0.2f, Ease.InOutSine);
        }
    }
}
