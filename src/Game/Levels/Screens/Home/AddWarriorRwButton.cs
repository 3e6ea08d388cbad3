using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Rewarded ad button that adds warriors to the next runs.</summary>
[HomeWidget(HomeArea.BottomRight)]
public sealed class AddWarriorRwButton : RWAdButton, IHomeWidget
{
    /// <summary>Stores the global index of the first level that the last added warriors are for.</summary>
    private const string LevelKey = "added_warriors_level";

    private readonly EventBinding<LevelCompleteEventContext> _levelCompleted = new(KeepInHardEra);
    private readonly Kit.Text _dailyRwCountText;

    public AddWarriorRwButton()
        : base(RwSourcesContainer.Current.AddWarrior)
    {
        Size = new(148, 142);
        Add(new Element { HitTest = HitTestMode.Block }.Inset(-19, -19, -19, 0)); // a tap that just misses the button must not start the run
        Add(new Kit.Icon("add_warrior", 84).CenterAt(58, 42));
        Add(new Kit.Text($"{Reward.WarriorAmount}", 54) { Color = Kit.Lime }.CenterAt(116, 50, 60, 60)); // after the plus of the icon
        Add(new Kit.Text(AddedWarriorsLabel.DescribeRuns(Reward.Runs), 30) { Color = Kit.Lime }.CenterAt(74, 88, 136, 38));
        Add(_dailyRwCountText = new Kit.Text(size: 30).CenterAt(74, 118, 130, 36));
    }

    /// <summary>For how many runs the added warriors stay, with the next one; 0 in a hard era, after which they return.</summary>
    public static int RunsLeft
    {
        get
        {
            int firstLevel = Preferences.Get(LevelKey, 0);
            int runs = firstLevel + Reward.Runs - LevelData.Current.globalLevelIndex;
            return IsUnlocked && firstLevel > 0 && runs <= Reward.Runs ? Math.Max(0, runs) : 0;
        }
    }

    private static RwAddWarriorCommandConfig Reward => RwSourcesContainer.Current.AddWarrior.GetCommandConfig<RwAddWarriorCommandConfig>();

    private static bool IsUnlocked =>
        LevelData.Current is not { timelineIndex: 0, eraIndex: 0 } &&
        GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.DifficultyType != EraDifficultyType.Hard;

    public void Setup()
    {
        LevelManager.OnLevelConstructed += RestoreWarriors;
        EventBusManager.Instance.GetEventBus<LevelCompleteEventContext>().Register(_levelCompleted);
    }

    public override void UpdateView()
    {
        base.UpdateView();
        Active = IsUnlocked && LevelData.Current.currentLevelIndex > 0 && RunsLeft == 0;
        LooksDisabled = IsReachedDailyLimit;
        _dailyRwCountText.Text = IsReachedDailyLimit ? TimeToMidnightText : RecurringText.Of($"{"video".SpriteName()} {DailyCountText}");
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LevelManager.OnLevelConstructed -= RestoreWarriors;
        EventBusManager.Instance.GetEventBus<LevelCompleteEventContext>().Deregister(_levelCompleted);
    }

    protected override void RewardedService_OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result)
    {
        base.RewardedService_OnRWAdWatched(source, result);
        if (source == RwAdSource && result == PavlorRewardedAdResult.Finished)
        {
            Preferences.Set(LevelKey, LevelData.Current.globalLevelIndex);
            Preferences.Flush(); // the video is counted as watched by now
            Active = false;
            UIManager.Instance.HomePanel.GetWidget<AddedWarriorsLabel>()?.Init();
        }
    }

    /// <summary>
    /// Puts the first level off by one for each level of a hard era. The era has changed before its last level counts as completed, so the
    /// level before the era is taken for one of its own instead.
    /// </summary>
    private static void KeepInHardEra(LevelCompleteEventContext level)
    {
        if (!IsUnlocked && level is { GameMode: GameMode.MainGame, CompletionContext: CompletionContext.Level } && Preferences.Get(LevelKey, 0) is > 0 and var first)
        {
            Preferences.Set(LevelKey, first + 1);
        }
    }

    /// <summary>Each run begins with a new crowd, and so does the game after a break or a battle.</summary>
    private void RestoreWarriors()
    {
        if (RunsLeft > 0)
        {
            CrowdController.AddWarriors(Reward.WarriorAmount);
        }
    }
}
