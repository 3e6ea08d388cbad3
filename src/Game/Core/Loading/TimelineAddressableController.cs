using Engine;

namespace Game;

/// <summary>Holds the models of one era at a time, and those that all eras share.</summary>
public sealed class TimelineAddressableController : AddressableController
{
    private const string DuplicateAssetLabel = "duplicate_asset";

    public override IEnumerator<Wait> Init()
    {
        Exception? problem = null;
        yield return Wait.For(Assets.LoadLabel(DuplicateAssetLabel), onError: error => problem = error);
        Write(problem == null
            ? "All assets from the duplicate asset bundle loaded successfully"
            : $"Failed to load assets from the duplicate asset bundle: {problem.Message}");
    }

    /// <summary>The models of the main game's current era.</summary>
    public IEnumerator<Wait> TryLoadCurrentTimelineAssets()
    {
        var progress = DataManager.Instance.GetSaveableData<LevelData>();
        return TryLoadAsset(GameContent.Current.Timelines.GetTimelineByIndex(progress.timelineIndex).GetEra(progress.eraIndex).Look.Label);
    }

    /// <summary>The models of the current battle's era.</summary>
    public IEnumerator<Wait> TryLoadBattleTimelineAssets()
    {
        int battle = DataManager.Instance.GetSaveableData<LevelData>().BattleIndex;
        return TryLoadAsset(BattleContainer.Current.GetBattleByIndex(battle).Era.Look.Label);
    }

    /// <summary>The models of the current dungeon's era.</summary>
    public IEnumerator<Wait> TryLoadDungeonTimelineAssets()
    {
        int dungeon = DataManager.Instance.GetSaveableData<LevelData>().DungeonIndex;
        return TryLoadAsset(DungeonContainer.Current.GetDungeonByIndex(dungeon).Era.Look.Label);
    }

    /// <summary>The models of a tower's floor: the eras in turn, over and over.</summary>
    public IEnumerator<Wait> TryLoadTowerTimelineAssets()
    {
        int floor = DataManager.Instance.GetSaveableData<LevelData>().TowerFloorIndex;
        return TryLoadAsset(GameContent.Current.Timelines.GetEraByGlobalIndex(floor, loopList: true).Look.Label);
    }

    /// <summary>Before an era's models come, those of all others go.</summary>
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

    protected override Loading Load(string reference) => Assets.LoadLabel(reference);
}
