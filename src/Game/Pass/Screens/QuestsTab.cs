using System.Numerics;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The daily and seasonal quests in one list; those that can be claimed come first in their section.</summary>
public sealed class QuestsTab() : TabBase("QUESTS"), IClickFilter
{
    private const float SlideSeconds = 0.25f;

    private readonly List<QuestCellView> _cells = [];
    private readonly Template<QuestsHeaderCellView> _headerTemplate = new(static () => new());
    private readonly Element _allDoneNote = new() { Size = new(800, 420), Position = new(0, -100), HitTest = HitTestMode.None };
    private Template<QuestCellView> _cellTemplate = null!;

    /// <summary>Null stands for a section's header.</summary>
    private List<Quest?> _rows = [];

    /// <summary>Runs while a claimed row shrinks. The rows stay in place meanwhile, so that a second click meets no other button.</summary>
    private Sequence _claimDelay;
    private double _rerollsFrom;

    /// <summary>Those in the list, from top to bottom.</summary>
    public IEnumerable<Quest> Quests => _rows.OfType<Quest>();

    public ListView ScrollRect { get; } = new() { Spacing = 10, Padding = 10, Recycling = static cell => Tween.KillAll(cell) };

    /// <summary>The time from a claim until the list is at rest again.</summary>
    public static float ClaimSeconds => QuestCellView.ClaimSeconds + SlideSeconds;

    protected override bool ShowsIndicator => !IsFocused && Pass.IsTimelinePassActive && Pass.QuestManager.IsAnyQuestClaimable;

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    /// <summary>The next quest moves under the finger after a claim, and its reroll button lies where the claim button was.</summary>
    bool IClickFilter.AcceptClick(Button button) => button is not QuestRerollButton || Time.Real >= _rerollsFrom;

    /// <summary>Scrolls a quest into view and returns its cell.</summary>
    public QuestCellView? Reveal(Quest quest)
    {
        ScrollRect.JumpTo(_rows.IndexOf(quest), 0.5f, 0.5f);
        return _cells.Find(cell => cell.Active && cell.Quest == quest);
    }

    /// <summary>Shows the whole list, and ends at its start.</summary>
    public void ScrollToEnd(float seconds) =>
        ScrollRect.DoFocusOnBottom(seconds / 2, Ease.InOutQuint, () => ScrollRect.DoFocusOnTop(seconds / 2, Ease.InOutQuint));

    /// <summary>Keeps the scroll position.</summary>
    public void UpdateView()
    {
        if (IsShown && _claimDelay.IsDone)
        {
            Reload(1 - ScrollRect.ScrollPosition.Y);
        }

        RefreshIndicator();
    }

    protected override void Build()
    {
        _cellTemplate = new(() =>
        {
            _cells.Add(new() { ClaimClicked = QuestCellClaimButtonClick, Rerolled = UpdateView });
            return _cells[^1];
        });
        ScrollRect.Count = () => _rows.Count;
        ScrollRect.CellAt = GetRow;
        ScrollRect.SizeOf = row => _rows[row] == null ? QuestsHeaderCellView.Height : QuestCellView.Height;
        Content.Add(new Kit.Panel("inset") { Anchor = Anchor.Fill, Children = [ScrollRect.Inset(14, 6, 14, 6)] });
        Content.Add(_allDoneNote).Add(new Kit.Icon("quest", 220).CenterAt(400, 120));
        _allDoneNote.Add(new Kit.Text("All quests done!", 56).At(0, 250, 800, 70));
        _allDoneNote.Add(new Kit.Paragraph("New ones arrive every day.", 40).At(0, 326, 800, 60));
        Pass.TimelinePassSeasonController.OnSeasonQuestsCreated += UpdateView;
        Pass.TimelinePassDailyController.OnDayChanged += UpdateView;
    }

    protected override void OnShown() => Reload(0);

    protected override void OnHidden() => _claimDelay.Kill();

    /// <summary>Seasonal quests are the same for everybody; those of a locked feature appear when it opens.</summary>
    private static IEnumerable<Quest> Arrange(List<Quest> quests) =>
        quests.Where(static quest => quest.Status != QuestStatus.Claimed && (quest.Status == QuestStatus.Completed || !quest.Info.IsFeatureLocked)).OrderByDescending(static quest => quest.IsClaimable);

    private void QuestCellClaimButtonClick(QuestCellView cell)
    {
        _claimDelay.Kill();
        _claimDelay = Sequence.Of(this).Interval(QuestCellView.ClaimSeconds).OnComplete(CloseGaps);
        Pass.QuestManager.ClaimQuestReward(cell.Quest, cell.ClaimButton);
        cell.PlayQuestClaimAnimation();
        AudioManager.Instance.PlayAudio(AudioTypes.DiamondCollect);
        Haptics.Tap();
    }

    /// <summary>Drops the claimed rows, and slides the others from their old places to the new ones.</summary>
    private void CloseGaps()
    {
        _rerollsFrom = Time.Real + SlideSeconds + Modal.ReactionSeconds;
        var oldHeights = GetShownRows().ToDictionary(static row => row.Key, static row => row.Cell.WorldPosition.Y);
        float scrolled = (1 - ScrollRect.ScrollPosition.Y) * GetScrollRange();
        Reload(0);
        ScrollRect.Reload(Math.Min(1, scrolled / GetScrollRange()));
        var rows = GetShownRows().OrderByDescending(static row => row.Cell.WorldPosition.Y).ToList();
        var offsets = rows.ConvertAll(row => oldHeights.TryGetValue(row.Key, out float height) ? height - row.Cell.WorldPosition.Y : (float?)null);
        int firstKnown = offsets.FindIndex(static offset => offset != null);
        foreach (var (index, (_, cell)) in rows.Index())
        {
            // A row that comes into view at the top moves with its neighbour; one at the bottom moves up by a row.
            float offset = offsets[Math.Max(index, firstKnown)] ?? -(QuestCellView.Height + ScrollRect.Spacing);
            cell.SlideTo(cell.Position, SlideSeconds).From(cell.Position + new Vector2(0, offset)).Ease(Ease.OutCubic);
        }
    }

    private float GetScrollRange() => Math.Max(1, ScrollRect.Content.Size.Y - ScrollRect.ActualSize.Y);

    private IEnumerable<(object Key, Element Cell)> GetShownRows() => ScrollRect.Content.Children.OfType<Element>().Where(static cell => cell.Active)
        .Select(static cell => (cell is QuestCellView view ? view.Quest : (object)((QuestsHeaderCellView)cell).Title.Text, cell));

    private void Reload(float position)
    {
        _rows = [null, .. Arrange(Pass.QuestManager.GetSortedByStartTimeDailyQuests()), null, .. Arrange(Pass.QuestManager.GetSortedByStartTimeSeasonalQuests())];
        _allDoneNote.Active = _rows.TrueForAll(static row => row == null);
        ScrollRect.StopMotion();
        ScrollRect.Reload(position);
    }

    private Element GetRow(ListView list, int row) =>
        _rows[row] is { } quest ? list.Cell(_cellTemplate).Init(quest)
        : row == 0 ? list.Cell(_headerTemplate).Init("Daily Quests", "REFRESH\n")
        : list.Cell(_headerTemplate).Init("Seasonal Quests", Pass.TimelinePassSeasonController.IsAllSeasonQuestsCreated() ? null : "NEW QUESTS IN\n");
}
