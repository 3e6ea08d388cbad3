using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The daily and seasonal quests in one list; those that can be claimed come first in their section.</summary>
public sealed class QuestsTab() : TabBase("QUESTS")
{
    private readonly List<QuestCellView> _cells = [];
    private readonly Template<QuestsHeaderCellView> _headerTemplate = new(static () => new());
    private Template<QuestCellView> _cellTemplate = null!;

    /// <summary>Null stands for a section's header.</summary>
    private List<Quest?> _rows = [];

    /// <summary>Those in the list, from top to bottom.</summary>
    public IEnumerable<Quest> Quests => _rows.OfType<Quest>();

    public ListView ScrollRect { get; } = new() { Spacing = 10, Padding = 10 };

    protected override bool ShowsIndicator => !IsFocused && Pass.IsTimelinePassActive && Pass.QuestManager.IsAnyQuestClaimable;

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    /// <summary>Scrolls a quest into view and returns its cell.</summary>
    public QuestCellView? Reveal(Quest quest)
    {
        ScrollRect.JumpTo(_rows.IndexOf(quest), 0.5f, 0.5f);
        return FindCell(quest);
    }

    /// <summary>Shows the whole list, and ends at its start.</summary>
    public void ScrollToEnd(float seconds) =>
        ScrollRect.DoFocusOnBottom(seconds / 2, Ease.InOutQuint, () => ScrollRect.DoFocusOnTop(seconds / 2, Ease.InOutQuint));

    /// <summary>Keeps the scroll position.</summary>
    public void UpdateView() => UpdateView(1 - ScrollRect.ScrollPosition.Y);

    protected override void Build()
    {
        _cellTemplate = new(() =>
        {
            _cells.Add(new() { ClaimClicked = Claim, Rerolled = UpdateView });
            return _cells[^1];
        });
        ScrollRect.Count = () => _rows.Count;
        ScrollRect.CellAt = GetRow;
        ScrollRect.SizeOf = row => _rows[row] == null ? QuestsHeaderCellView.Height : QuestCellView.Height;
        Content.Add(new Kit.Panel("inset") { Anchor = Anchor.Fill, Children = [ScrollRect.Inset(14, 6, 14, 6)] });
        Pass.TimelinePassSeasonController.OnSeasonQuestsCreated += () => UpdateView(0);
        Pass.TimelinePassDailyController.OnDayChanged += () => UpdateView(0);
        Pass.OnPremiumActivate += _ => UpdateView(0);
    }

    protected override void OnShown() => Reload(0);

    /// <summary>Seasonal quests are the same for everybody; those of a locked feature appear when it opens.</summary>
    private static IEnumerable<Quest> Arrange(List<Quest> quests) => quests
        .Where(static quest => quest.Status == QuestStatus.Completed || (quest.Status != QuestStatus.Claimed && !quest.Info.IsFeatureLocked))
        .OrderByDescending(static quest => quest.IsClaimable);

    /// <summary>Null while the quest is out of view.</summary>
    private QuestCellView? FindCell(Quest quest) => _cells.Find(cell => cell.Active && cell.Quest == quest);

    private void Claim(QuestCellView cell)
    {
        Pass.QuestManager.ClaimQuestReward(cell.Quest, cell.ClaimButton);
        AudioManager.Instance.PlayAudio(AudioTypes.DiamondCollect);
    }

    private void UpdateView(float position)
    {
        if (IsShown)
        {
            Reload(position);
        }

        RefreshIndicator();
    }

    private void Reload(float position)
    {
        _rows = [null, .. Arrange(Pass.QuestManager.GetSortedByStartTimeDailyQuests()), null, .. Arrange(Pass.QuestManager.GetSortedByStartTimeSeasonalQuests())];
        ScrollRect.StopMotion();
        ScrollRect.Reload(position);
    }

    private Element GetRow(ListView list, int row) =>
        _rows[row] is { } quest ? list.Cell(_cellTemplate).Init(quest)
        : row == 0 ? list.Cell(_headerTemplate).Init("Daily Quests", "REFRESH\n")
        : list.Cell(_headerTemplate).Init("Seasonal Quests", Pass.TimelinePassSeasonController.IsAllSeasonQuestsCreated() ? null : "NEW QUESTS IN\n");
}
