/*
 * Hosts the talent tree and the queue panels, and opens the dialogs that belong to them. Setup
 * subscribes to research, queue and currency changes, which lead to Refresh; this updates the
 * tab's indicator at any time but the views only while the tab is shown. Build creates the views
 * and OnShown brings the tree to the latest researchable talent. Completed researches wait in the
 * controller's list until the tab is shown, then are announced one by one.
 */
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>The talent tree below its two research queues.</summary>
[PanelTab(NavigationState.Cards, 2)]
public sealed class TalentsTab() : PanelTabBase("TALENTS", new NavigationPanelLockController(NavigationState.Talents, "talent"))
{
    /// <summary>
    /// Queues start at y 4 and their countdown line at 238 inside them is 40 high, so it ends at
    /// 282, just above the tree at 288.
    /// </summary>
    private const float QueueWidth = 510, QueueHeight = 238;

    /// <summary>Leaves a line below the queues for how long the second one stays open.</summary>
    private const float TreeTop = QueueHeight + 50;

    private TalentResearchQueueView[] _queueViews = [];
    /// <summary>
    /// Kept from the last Refresh, so reading ShowsIndicator doesn't search the talents again.
    /// </summary>
    private bool _hasNews;

    /// <summary>Null until the tab is first shown.</summary>
    public TalentChunksScrollerControllerContainer? TalentChunksScrollerControllerContainer { get; private set; }

    public TalentInspectDialog TalentInspectDialog => GetDialog<TalentInspectDialog>();

    public override bool IsFeatureActive => Manager.IsInitialized;

    public override ReadOnlySpan<CurrencyType> FeatureCurrenciesToDisplay => [CurrencyType.TalentTicket2, CurrencyType.TalentTicket1];

    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond, CurrencyType.ResearchSkipTicket];

    protected override bool ShowsIndicator => !IsLocked && _hasNews;

    internal static TalentsTab Current => UIManager.Instance.Navigation.GetTab<TalentsTab>()!;

    private static TalentManager Manager => TalentManager.Instance;

    private static List<ResearchPersistentData> Unannounced => Manager.ResearchController.JustCompletedResearches;

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        base.Setup(tabButton, panel);
        var researches = Manager.ResearchController;
        researches.OnResearchStarted += _ => Refresh();
        // Goes through the announcement instead of Refresh alone; that method ends with a Refresh,
        // so the views are updated either way.
        researches.OnResearchCompleted += _ => TryShowResearchCompleteDialog();
        researches.OnSecondQueueActiveStateChanged += Refresh;
        // Gaining or spending tickets changes what can be researched, and with it the indicator
        // and the dots.
        WatchCurrencies(Refresh, FeatureCurrenciesToDisplay);
    }

    public override void Init()
    {
        base.Init();
        Refresh();
    }

    public void ShowTalentInspectDialog(Talent talent)
    {
        TalentInspectDialog.Init(talent);
        TalentAnalytics.Clicked(talent.Key);
    }

    public void OpenSpeedUpDialog(Talent talent)
    {
        // Tickets come first; without a usable one the player is offered diamonds and ticket
        // purchases.
        RunningResearchDialog dialog = Manager.GetUsableTicketCount(talent) > 0 ? GetDialog<TalentSpeedUpDialog>() : GetDialog<TalentCompleteWithDiamondDialog>();
        dialog.Init(talent);
    }

    protected override void Build()
    {
        TalentChunksScrollerControllerContainer = Content.Add(new TalentChunksScrollerControllerContainer().Inset(0, TreeTop, 0, 0));
        // With index 0 the panel starts at x 24, with index 1 at 24 + 522 = 546.
        _queueViews = [.. Manager.ResearchController.ResearchQueues.Select(queue =>
            Content.Add(new TalentResearchQueueView(queue).At(24 + queue.QueueIndex * (QueueWidth + 12), 4, QueueWidth, QueueHeight)))];
        Content.Add(new Kit.IconButton("info", 88) { OnClick = () => GetDialog<TalentStatsInfoDialog>().Init() }.CenterAt(76, TreeTop + 66));
    }

    protected override void OnShown()
    {
        TalentChunksScrollerControllerContainer!.OnTabFocused();
        // Catches up on researches that completed while the tab was hidden, and refreshes the
        // views through its final call.
        TryShowResearchCompleteDialog();
        TalentAnalytics.TabTapped();
    }

    private void Refresh()
    {
        _hasNews = Manager.IsAnyTalentResearchable() || FindUnannounced() != null;
        RefreshIndicator();
        // The tree is null before the tab is first shown, so the views may be touched only behind
        // this check.
        if (IsShown)
        {
            TalentChunksScrollerControllerContainer!.RefreshChunkViews();
            Array.ForEach(_queueViews, static view => view.RefreshView());
        }
    }

    /// <summary>
    /// Records whose talent can't be found are skipped, so they neither light the indicator nor
    /// block the announcements after them.
    /// </summary>
    private static Talent? FindUnannounced() => Unannounced.Select(static record => Manager.GetTalent(record.TalentKey)).OfType<Talent>().FirstOrDefault();

    /// <summary>Announces the completed researches one after the other. Each stays in the save until it has been shown.</summary>
    private void TryShowResearchCompleteDialog()
    {
        // An open dialog isn't overwritten; when it has closed, its event calls this method again
        // for the next talent.
        if (IsShown && FindUnannounced() is { } talent && GetDialog<ResearchCompleteDialog>() is { Active: false } dialog)
        {
            // Removed before the dialog opens, or the call after its closing would find the same
            // talent again. Several records of one talent are announced once.
            Unannounced.RemoveAll(record => record.TalentKey == talent.Key);
            dialog.OnHideCompleted -= TryShowResearchCompleteDialog; // it may have been opened before
            dialog.OnHideCompleted += TryShowResearchCompleteDialog;
            dialog.Init(talent);
            VaskLogger.Log("Show research complete dialog", LogCategoryType.Talents);
        }

        // Runs without a new dialog too, because a completion must reach the indicator even while
        // the tab is hidden.
        Refresh();
    }
}
