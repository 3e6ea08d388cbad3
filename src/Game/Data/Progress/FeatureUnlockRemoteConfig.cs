using Engine;

namespace Game;

/// <summary>The point of the main game at which each feature opens.</summary>
[Table]
public sealed class FeatureUnlockRemoteConfig : BaseRemoteSO<FeatureUnlockRemoteData>
{
    private readonly Dictionary<NavigationState, TimeLineEraPair> _navigationStateUnlockMap = [];

    public static FeatureUnlockRemoteConfig Current => ConfigurationManager.Instance.ConfigurationSO.FeatureUnlockRemoteConfig;

    public override void Init()
    {
        var own = data;
        base.Init();

        // A remote record changes what it names; the table holds for the rest.
        LoadAndParseRemoteData(own);
        if (data != own)
        {
            LoadAndParseRemoteData(data);
        }
    }

    /// <summary>A feature opens strictly after its point. One without a point stays locked.</summary>
    public bool IsNavigationStateLocked(NavigationState navigationState)
    {
        if (!_navigationStateUnlockMap.TryGetValue(navigationState, out var unlockPoint))
        {
            VaskLogger.Log($"Gameplay Runtime Config doesn't have a timeline era pair to check {navigationState}'s unlock status!", LogCategoryType.Remote);
            return true;
        }

        return unlockPoint >= DataManager.Instance.GetSaveableData<LevelData>().GetDisplayedTimelineEraPairWithLevel();
    }

    /// <summary>The feature's point, or one that nobody reaches.</summary>
    public TimeLineEraPair GetUnlockTimelineEraPair(NavigationState navigationState) =>
        _navigationStateUnlockMap.GetValueOrDefault(navigationState) ?? new(int.MaxValue, int.MaxValue, 1);

    private void LoadAndParseRemoteData(FeatureUnlockRemoteData record)
    {
        foreach (var entry in record.UnlockNavigationPanelLevels)
        {
            if (entry?.TimeLineEra is { } point && Enum.TryParse(entry.NavigationStateName, out NavigationState state) && Enum.IsDefined(state))
            {
                _navigationStateUnlockMap[state] = point;
            }
            else
            {
                Log.Write($"Feature unlocks: '{entry?.NavigationStateName}' is no feature and left out.");
            }
        }
    }
}

public sealed class FeatureUnlockRemoteData
{
    public List<FeatureTimelineEraPair?> UnlockNavigationPanelLevels = [];
}

public sealed class FeatureTimelineEraPair
{
    public string NavigationStateName = "";

    /// <summary>Each part counted from 1; level 0 stands before the era's first.</summary>
    public TimeLineEraPair TimeLineEra = new();
}
