using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Player;
using Game.Ui;

namespace Game.Screens;

/// <summary>Rewarded ad button that adds warriors to the crowd, once a level.</summary>
[HomeWidget(HomeArea.BottomRight)]
public sealed class AddWarriorRwButton : RWAdButton, IHomeWidget
{
    private readonly Kit.Text _dailyRwCountText;

    /// <summary>Never offered on an era's first level.</summary>
    private int _lastAddWarriorLevelIndex;

    /// <summary>The level before which a video was last watched, until its run starts. If it is built anew, the warriors join again.</summary>
    private int _rewardedLevel = -1;

    public AddWarriorRwButton()
        : base(RwSourcesContainer.Current.AddWarrior)
    {
        Size = new(148, 142);
        Add(new Element { HitTest = HitTestMode.Block }.Inset(-19, -19, -19, 0)); // a tap that just misses the button must not start the run
        Add(new Kit.Icon("add_warrior", 92).CenterAt(58, 52));
        Add(new Kit.Text($"{Command.WarriorAmount}", 54) { Color = Kit.Lime }.CenterAt(118, 60, 60, 60)); // after the plus of the icon
        Add(_dailyRwCountText = new Kit.Text(size: 30).CenterAt(74, 114, 130, 36));
    }

    private static bool IsUnlocked =>
        LevelData.Current is not { timelineIndex: 0, eraIndex: 0 } &&
        GameplayRuntimeConfig.CurrentEra.EraDifficulty.DifficultyType != EraDifficultyType.Hard;

    private static RwAddWarriorCommandConfig Command => RwSourcesContainer.Current.AddWarrior.GetCommandConfig<RwAddWarriorCommandConfig>();

    public void Setup()
    {
        LevelManager.OnLevelConstructed += RestoreWarriors;
        EventBusManager.Listen<LevelStartEventContext>(OnRunStarted);
    }

    public override void UpdateView()
    {
        base.UpdateView();
        Active = IsUnlocked && LevelData.Current.currentLevelIndex != _lastAddWarriorLevelIndex;
        LooksDisabled = IsReachedDailyLimit;
        _dailyRwCountText.Text = IsReachedDailyLimit ? TimeToMidnightText : RecurringText.Of($"{"video".SpriteName()} {DailyCountText}");
    }

    protected override void RewardedService_OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result)
    {
        base.RewardedService_OnRWAdWatched(source, result);
        if (source == RwAdSource && result == PavlorRewardedAdResult.Finished)
        {
            _lastAddWarriorLevelIndex = LevelData.Current.currentLevelIndex;
            _rewardedLevel = LevelData.Current.globalLevelIndex;
            Active = false;
        }
    }

    /// <summary>A battle or another side mode leaves the warriors to the next level.</summary>
    private void OnRunStarted(LevelStartEventContext start)
    {
        if (start.GameMode == GameMode.MainGame)
        {
            _rewardedLevel = -1;
        }
    }

    private void RestoreWarriors()
    {
        if (_rewardedLevel == LevelData.Current.globalLevelIndex)
        {
            CrowdController.AddWarriors(Command.WarriorAmount);
        }
    }
}
