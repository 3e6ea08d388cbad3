using Game.Screens;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The most advanced quests, on the results screen.</summary>
public sealed class QuestProgressInfoContainer : ResultsSection
{
    private const int MaxDisplayedQuestCount = 3;
    private const float Width = 900;
    private const float RowStep = QuestReadOnlyUIElement.Height + 8;

    private readonly List<QuestReadOnlyUIElement> _rows = [];

    public override void Init()
    {
        var quests = GetQuestsInProgress();
        Active = quests.Count > 0;
        _rows.ShowItems(quests.Count, AddRow, (row, index) => row.Init(quests[index]));
        Size = new(Width, quests.Count * RowStep);
    }

    private static List<Quest> GetQuestsInProgress()
    {
        if (TimelinePassManager.Instance is not { SeasonInProgress: true, QuestManager: var manager })
        {
            return [];
        }

        return manager.DailyQuests.Concat(manager.SeasonalQuests)
            .Where(static quest => quest is { Status: QuestStatus.Active or QuestStatus.Completed, IsLocked: false })
            .OrderByDescending(static quest => quest.Progress)
            .Take(MaxDisplayedQuestCount)
            .ToList();
    }

    private QuestReadOnlyUIElement AddRow(int index) =>
        Add(new QuestReadOnlyUIElement().At(0, index * RowStep, Width, QuestReadOnlyUIElement.Height));
}
