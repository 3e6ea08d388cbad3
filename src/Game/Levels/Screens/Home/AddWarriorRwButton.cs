using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Rewarded ad button that adds warriors to the next run, once per level.</summary>
[HomeWidget(HomeArea.BottomRight)]
public sealed class AddWarriorRwButton : RWAdButton, IHomeWidget
{
    /// <summary>Stores the global index of the level that the last added warriors are for.</summary>
    private const string LevelKey = "added_warriors_level";

    private readonly Kit.Text _dailyRwCountText;

    public AddWarriorRwButton()
        : base(RwSourcesContainer.Current.AddWarrior)
    {
        Size = new(148, 142);
        Add(new Element { HitTest = HitTestMode.Block }.Inset(-19, -19, -19, 0)); // a tap that just misses the button must not start the run
        Add(new Kit.Icon("add_warrior", 96).CenterAt(60, 50));
        Add(new Kit.Text($"{WarriorAmount}", 54) { Color = Kit.Lime }.CenterAt(118, 62, 60, 60)); // after the plus of the icon
        Add(_dailyRwCountText = new Kit.Text(size: 30).CenterAt(74, 108, 130, 40));
    }

    /// <summary>For the next run.</summary>
    public static bool HasAddedWarriors => LevelData.Current.globalLevelIndex > 0 && Preferences.Get(LevelKey, 0) == LevelData.Current.globalLevelIndex;

    private int WarriorAmount => RwAdSource!.GetCommandConfig<RwAddWarriorCommandConfig>().WarriorAmount;

    private static bool IsUnlocked =>
        LevelData.Current is not { timelineIndex: 0, eraIndex: 0 } &&
        GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.DifficultyType != EraDifficultyType.Hard;

    public void Setup() => LevelManager.OnLevelConstructed += RestoreWarriors;

    public override void UpdateView()
    {
        base.UpdateView();
        Active = IsUnlocked && LevelData.Current.currentLevelIndex > 0 && !HasAddedWarriors;
        LooksDisabled = IsReachedDailyLimit;
        _dailyRwCountText.Text = IsReachedDailyLimit ? TimeToMidnightText : RecurringText.Of($"{"video".SpriteName()} {DailyCountText}");
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LevelManager.OnLevelConstructed -= RestoreWarriors;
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

    /// <summary>Between the video and the run, the player may have closed the game or fought a battle, which builds the level again.</summary>
    private void RestoreWarriors()
    {
        if (HasAddedWarriors)
        {
            CrowdController.AddWarriors(WarriorAmount);
        }
    }
}
