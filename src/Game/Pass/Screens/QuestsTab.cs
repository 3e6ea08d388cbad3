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

    public ListView ScrollRect { get; } = new() { Spacing = 10, Padding = 10 };

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    /// <summary>Scrolls a quest into view and returns its cell.</summary>
    public QuestCellView? Reveal(Quest quest)
    {
        ScrollRect.JumpTo(_rows.IndexOf(quest), 0.5f, 0.5f);
        return _cells.Find(cell => cell.Active && cell.Quest == quest);
    }

    public void ScrollToEnd(float seconds) => ScrollRect.DoFocusOnBottom(seconds, Ease.InOutQuint);

    public override void Init()
    {
        base.Init();
        RefreshIndicator();
    }

    public override void OnTabUnfocus()
    {
        base.OnTabUnfocus();
        RefreshIndicator();
    }

    /// <summary>Keeps the scroll position.</summary>
    public void UpdateView()
    {
        if (IsShown)
        {
            Reload(1 - ScrollRect.ScrollPosition.Y);
        }

        RefreshIndicator();
    }

    protected override void Build()
    {
        _cellTemplate = new(() =>
        {
            _cells.Add(new() { Rerolled = UpdateView });
            return _cells[^1];
        });
        (ScrollRect.Count, ScrollRect.CellAt) = (() => _rows.Count, GetRow);
        ScrollRect.SizeOf = row => _rows[row] == null ? QuestsHeaderCellView.Height : QuestCellView.Height;
        Content.Add(new Kit.Panel("inset") { Anchor = Anchor.Fill, Children = [ScrollRect.Inset(14, 6, 14, 6)] });
        Pass.TimelinePassSeasonController.OnSeasonQuestsCreated += UpdateView;
        Pass.TimelinePassDailyController.OnDayChanged += UpdateView;
    }

    protected override void OnShown()
    {
        Reload(0);
        RefreshIndicator();
    }

    private static IEnumerable<Quest> Arrange(List<Quest> quests) =>
        quests.Where(static quest => quest.Status != QuestStatus.Claimed).OrderByDescending(static quest => quest.IsClaimable);

    private void Reload(float position)
    {
        _rows = [null, .. Arrange(Pass.QuestManager.GetSortedByStartTimeDailyQuests()), null, .. Arrange(Pass.QuestManager.GetSortedByStartTimeSeasonalQuests())];
        ScrollRect.StopMotion();
        ScrollRect.Reload(position);
    }

    private void RefreshIndicator() => SetIndicator(!IsFocused && Pass.IsTimelinePassActive && Pass.QuestManager.IsAnyQuestClaimable);

    private Element GetRow(ListView list, int row) =>
        _rows[row] is { } quest ? list.Cell(_cellTemplate).Init(quest)
        : row == 0 ? list.Cell(_headerTemplate).Init("Daily Quests", "REFRESH\n")
        : list.Cell(_headerTemplate).Init("Seasonal Quests", Pass.TimelinePassSeasonController.IsAllSeasonQuestsCreated() ? null : "NEW QUESTS IN\n");
}
