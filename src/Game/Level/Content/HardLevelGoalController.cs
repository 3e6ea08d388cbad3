/*
 * Picks the pair of actions that ends a run under hard rules: a run that ends in the level end
 * section succeeds, in another one it fails. Each success, be it of a level, era or timeline, goes
 * through Reported once. Init has to run first, because LevelData throws until then.
 */
namespace Game;

/// <summary>A death offers a revive; the era is won after its number of levels.</summary>
public sealed class HardLevelGoalController : LevelGoalController
{
    public override void PlayerKilled(SectionType sectionType) => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Revive);

    public override EndActions GetEndGameActions(SectionType sectionType) =>
        sectionType == SectionType.LevelEnd ? LevelCompletedActions() : LevelFailedActions();

    public override EndActions LevelFailedActions() => new(LevelManager.Instance.LevelFailed, UIManager.Instance.EnterLevelFailState);

    public override EndActions LevelCompletedActions()
    {
        // With 5 sorted levels, a displayLevelIndex of 4 completes only the level, while 5
        // completes the era.
        if (LevelData.displayLevelIndex >= RuntimeConfig.CurrentEra.LevelSettings.LevelCount)
        {
            return RuntimeConfig.CurrentTimeline.IsLastEra(RuntimeConfig.CurrentEra) ? TimelineCompletedActions() : EraCompletedActions();
        }

        return Reported(new(LevelManager.Instance.LevelCompletedSuccessful, UIManager.Instance.EnterLevelSuccessState));
    }

    public override EndActions EraCompletedActions()
    {
        // The last era of a timeline ends as a timeline, which reports by itself.
        var actions = base.EraCompletedActions();
        return RuntimeConfig.CurrentTimeline.IsLastEra(RuntimeConfig.CurrentEra) ? actions : Reported(actions);
    }

    public override EndActions TimelineCompletedActions() => Reported(base.TimelineCompletedActions());

    /// <summary>
    /// Replaces Now and keeps Later; the lambda calls the Now of the captured parameter, so it
    /// doesn't call itself.
    /// </summary>
    private EndActions Reported(EndActions actions) => actions with
    {
        Now = () =>
        {
            OmbreluxIntegrationManager.Instance.OmbreluxLogger.SendHardLevelSuccessful();
            actions.Now();
        },
    };
}
