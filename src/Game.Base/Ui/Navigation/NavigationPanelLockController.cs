using Game.Data;

namespace Game.Ui;

/// <summary>A lock that opens at a feature's unlock point.</summary>
public sealed class NavigationPanelLockController(NavigationState navigationState, string icon) : BaseNavigationPanelLockController(icon)
{
    public NavigationState NavigationState => navigationState;

    public override bool IsLocked => FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(navigationState);

    public override string Hint => FeatureUnlockRemoteConfig.Current.GetUnlockTimelineEraPair(navigationState) switch
    {
        var point when point.Timeline == LevelData.Current.timelineIndex + 1 => $"Reach Era {point.Era} to unlock",
        { Era: 1 } point => $"Reach Timeline {point.Timeline} to unlock",
        var point => $"Reach Timeline {point.Timeline} Era {point.Era} to unlock",
    };
}
