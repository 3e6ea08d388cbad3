using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;
using static Game.Champions.Screens.ChampionServices;

namespace Game.Champions.Screens;

/// <summary>One card per champion: the owned ones by rarity and level, then the locked ones in unlock order.</summary>
public sealed class ChampionsInventoryContainer : Element
{
    private const int Columns = 3;
    private const float Margin = 24, Gap = 12, HeadingHeight = 72, BottomSpace = 50;

    private readonly ScrollView _scrollView = new() { Anchor = Anchor.Fill, Content = { Fitter = null } };
    private readonly Kit.SectionHeader _heading = new("CHAMPIONS TO UNLOCK", "Collect tokens");
    private readonly List<Kit.Card> _placeholders = [];
    private readonly Button _clickBlocker;

    public ChampionsInventoryContainer(ChampionsTab tab)
    {
        Add(_scrollView).Content.Add(_heading);
        foreach (var champion in Config.Champions)
        {
            ChampionInventoryViews[champion.ChampionType] = _scrollView.Content.Add(new ChampionInventoryView(champion, tab));
        }

        for (int i = 0; i < Config.PlaceholderComingSoonChampionCount; i++)
        {
            _placeholders.Add(_scrollView.Content.Add(new Kit.Card()));
            _placeholders[i].ShowLocked("Coming soon");
        }

        Add(_clickBlocker = new Button { Anchor = Anchor.Fill, Color = Kit.Outline.Fade(0.55f), Clicked = () => tab.SetState(ChampionTabState.Default) });
        tab.OnDataChanged += () => OrderViews();
        tab.OnStateChange += OnStateChange;
    }

    public Dictionary<ChampionType, ChampionInventoryView> ChampionInventoryViews { get; } = [];

    public void Init()
    {
        foreach (var (index, view) in OrderViews().Index())
        {
            view.PlayEnableAnimation(index * 0.02f);
        }

        _scrollView.FocusOnTop();
    }

    /// <summary>Scrolls a champion's card into view.</summary>
    public ChampionInventoryView Reveal(ChampionType championType)
    {
        _scrollView.FocusOnItem(ChampionInventoryViews[championType]);
        return ChampionInventoryViews[championType];
    }

    /// <summary>Returns the y below the last row.</summary>
    private static float Arrange(IEnumerable<Element> cards, float top)
    {
        float bottom = top;
        foreach (var (index, card) in cards.Index())
        {
            float y = top + index / Columns * (Kit.Card.Height + Gap);
            card.CenterAt(Margin + index % Columns * (Kit.Card.Width + Gap) + Kit.Card.Width / 2, y + Kit.Card.Height / 2);
            bottom = y + Kit.Card.Height + Gap;
        }

        return bottom;
    }

    private List<ChampionInventoryView> OrderViews()
    {
        var views = ChampionInventoryViews.Values.ToList();
        views.ForEach(static view => view.Refresh());
        var unlocked = views.Where(static view => view.IsChampionUnlocked)
            .OrderByDescending(static view => view.Champion.Rarity.Quality)
            .ThenByDescending(static view => Rules.GetChampionLevel(view.Champion.ChampionType)).ToList();
        var locked = views.FindAll(static view => !view.IsChampionUnlocked);
        float y = Arrange(unlocked, 0);
        _heading.At(Margin, y, 1080 - 2 * Margin, HeadingHeight).Active = locked.Count + _placeholders.Count > 0;
        y = Arrange([.. locked, .. _placeholders], y + HeadingHeight + Gap);
        _scrollView.Content.Size = _scrollView.Content.Size with { Y = y + BottomSpace };
        return [.. unlocked, .. locked];
    }

    private void OnStateChange(ChampionTabState state)
    {
        bool isPicking = state == ChampionTabState.ClickChampionToAssignToSlot;
        _clickBlocker.Active = state == ChampionTabState.ClickSlotToSwapChampions;
        foreach (var view in ChampionInventoryViews.Values)
        {
            view.SetPulsing(isPicking && view.IsChampionUnlocked);
        }

        if (isPicking)
        {
            _scrollView.DoFocusOnTop(0.2f, Ease.InOutSine);
        }
    }
}
