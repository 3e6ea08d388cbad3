using Engine;
using Game.Core;
using Game.Data;
using Game.Modes;

namespace Game.Levels;

/// <summary>Keeps the shared models and the models of one era loaded.</summary>
public sealed class TimelineAddressableController : AddressableController
{
    private const string DuplicateAssetLabel = "duplicate_asset";

    public override IEnumerator<Wait> Init()
    {
        Exception? exception = null;
        yield return Wait.For(Assets.LoadLabel(DuplicateAssetLabel), onError: error => exception = error);
        LogMessage(exception == null
            ? "All assets from the duplicate asset bundle loaded successfully"
            : $"Failed to load assets from the duplicate asset bundle: {exception.Message}");
    }

    /// <summary>Loads the models of the main game's current era.</summary>
    public IEnumerator<Wait> TryLoadCurrentTimelineAssets() => TryLoadAsset(GetCurrentEraLabel());

    /// <summary>Starts reading the models of the first level, so that they are ready when the boot asks for them. Errors are reported then.</summary>
    public static void PrefetchMainGameAssets()
    {
        Assets.LoadLabel(DuplicateAssetLabel);
        Assets.LoadLabel(GetCurrentEraLabel());
    }

    /// <summary>Loads the models of the current battle's era.</summary>
    public IEnumerator<Wait> TryLoadBattleTimelineAssets()
    {
        int battle = DataManager.Instance.GetSaveableData<LevelData>().BattleIndex;
        return TryLoadAsset(BattleContainer.Current.GetBattleByIndex(battle).Era.Theme.Label);
    }

    /// <summary>Loads the models of the current dungeon's era.</summary>
    public IEnumerator<Wait> TryLoadDungeonTimelineAssets()
    {
        int dungeon = DataManager.Instance.GetSaveableData<LevelData>().DungeonIndex;
        return TryLoadAsset(DungeonContainer.Current.GetDungeonByIndex(dungeon).Era.Theme.Label);
    }

    /// <summary>Loads the models of the current tower floor. Floors cycle through the eras.</summary>
    public IEnumerator<Wait> TryLoadTowerTimelineAssets()
    {
        int floor = DataManager.Instance.GetSaveableData<LevelData>().TowerFloorIndex;
        return TryLoadAsset(GameContent.Current.Timelines.GetEraByGlobalIndex(floor, loopList: true).Theme.Label);
    }

    /// <summary>Releases all other eras before loading the requested one.</summary>
    public override IEnumerator<Wait> TryLoadAsset(string reference)
    {
        foreach (string loaded in LoadedAssetReferences.ToArray())
        {
            if (loaded != reference)
            {
                ReleaseAsset(loaded);
            }
        }

        return base.TryLoadAsset(reference);
    }

    protected override LoadOperation Load(string reference) => Assets.LoadLabel(reference);

    private static string GetCurrentEraLabel()
    {
        var progress = DataManager.Instance.GetSaveableData<LevelData>();
        return GameContent.Current.Timelines.GetTimelineByIndex(progress.timelineIndex).GetEra(progress.eraIndex).Theme.Label;
    }
}
