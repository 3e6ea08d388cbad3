using Engine;
using Game.Data;
using Game.Progression;
using Game.Progression.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Keeps the research queues busy with the quickest talent that it can pay for.</summary>
internal sealed class TalentsBot : IAutoPlayerBehaviour
{
    public int Order => 70;

    private static TalentManager Manager => TalentManager.Instance;

    public IEnumerator<Wait> BetweenRuns()
    {
        if (!Manager.IsInitialized || !AutoNavigator.IsOpen(NavigationState.Talents) || Choose() == null)
        {
            yield break;
        }

        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Talents));
        do
        {
            yield return Wait.Seconds(0.5f);
            yield return Wait.For(Bot.CloseModals());
        }
        while (Manager.ResearchController.JustCompletedResearches.Count > 0); // each is announced only when the dialog before has faded

        if (Choose() is { } talent)
        {
            var tab = UIManager.Instance.Navigation.GetTab<TalentsTab>()!;
            tab.TalentChunksScrollerControllerContainer!.FocusOn(talent);
            yield return Wait.For(Bot.Tap(tab.TalentChunksScrollerControllerContainer.GetTalentView(talent)!));
            yield return Wait.For(Bot.Tap(tab.TalentInspectDialog.StartResearchButton));
            Bot.Report(AutoFeature.Talents, $"research={Manager.TalentSystemConfig.GetTalentChunkIndex(talent.Key)} to={talent.Level + 1}");
        }
    }

    private static Talent? Choose() => Manager.ResearchController.TryGetAvailableResearchQueue(out _)
        ? Manager.Talents.Where(static talent => Manager.IsResearchable(talent) && !Manager.IsTalentResearchActive(talent))
            .MinBy(static talent => talent.NextLevel.ResearchTimeInSeconds)
        : null;
}
