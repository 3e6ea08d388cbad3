using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>The main-game progress at which each feature unlocks.</summary>
[Table]
public sealed class FeatureUnlockRemoteConfig : BaseRemoteSO<FeatureUnlockRemoteData>
{
    private readonly Dictionary<NavigationState, TimeLineEraPair> _navigationStateUnlockMap = [];

    public static FeatureUnlockRemoteConfig Current => Settings.Get<FeatureUnlockRemoteConfig>();

    public override void Init()
    {
        var tableData = data;
        base.Init();

        // Remote entries override the table's entries one by one.
        LoadAndParseRemoteData(tableData);
        if (data != tableData)
        {
            LoadAndParseRemoteData(data);
        }
    }

    /// <summary>A feature unlocks strictly after its unlock point. A feature without one stays locked.</summary>
    public bool IsNavigationStateLocked(NavigationState navigationState)
    {
        if (!_navigationStateUnlockMap.TryGetValue(navigationState, out var unlockPoint))
        {
            VaskLogger.Log($"Gameplay Runtime Config doesn't have a timeline era pair to check {navigationState}'s unlock status!", LogCategoryType.Remote);
            return true;
        }

        return !LevelData.Current.IsPast(unlockPoint);
    }

    /// <summary>Returns the unlock point, or an unreachable one if the feature has none.</summary>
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
                Log.Write($"Feature unlocks: '{entry?.NavigationStateName}' is not a known feature and was skipped.");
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

    /// <summary>All parts are 1-based; level 0 means before the era's first level.</summary>
    public TimeLineEraPair TimeLineEra = new();
}
