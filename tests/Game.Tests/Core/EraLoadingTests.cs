using Engine;

namespace Game.Tests;

public sealed class EraLoadingTests : IDisposable
{
    private readonly DataRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void TheNextErasModelsTakeThePlaceOfTheOldOnes()
    {
        var progress = _run.Load().LevelData;
        var controller = new TimelineAddressableController();
        string first = LoadCurrent();
        Assert.Equal([first], controller.LoadedAssetReferences);
        Assert.Equal(first, LoadCurrent());
        Assert.Single(_run.Lines, line => line.Contains("Asset loaded: "));

        progress.eraIndex = 1;
        string second = LoadCurrent();
        Assert.NotEqual(first, second);
        Assert.Equal([second], controller.LoadedAssetReferences);

        string LoadCurrent()
        {
            GameplayRuntimeConfig.Instance.Refresh();
            Wait(controller.TryLoadCurrentTimelineAssets());
            return GameplayRuntimeConfig.Instance.CurrentEra.Look.Label;
        }
    }

    [Fact]
    public void SideModesBringTheErasOfTheirOwn()
    {
        var progress = _run.Load().LevelData;
        progress.BattleIndex = 1;
        progress.DungeonIndex = 99;
        var controller = new TimelineAddressableController();
        var battle = BattleContainer.Current.Battles[1].Era.Look;
        Wait(controller.TryLoadBattleTimelineAssets());
        Assert.Equal([battle.Label], controller.LoadedAssetReferences);

        var place = Scenes.Add(new SceneObject());
        Assert.True(controller.TryInstantiateAsset<ModelView>(battle.Boss, place, out var view));
        Assert.Equal(battle.Boss, view.Model!.Name);
        Assert.False(controller.TryInstantiateAsset<Animator>(battle.Boss, place, out _));

        Wait(controller.TryLoadDungeonTimelineAssets());
        Assert.Equal([DungeonContainer.Current.Dungeons[^1].Era.Look.Label], controller.LoadedAssetReferences);
        Assert.False(controller.TryInstantiateAsset(battle.Boss, place, out _));
        _run.Host.Step();
        Assert.Single(place.Children);
    }

    [Fact]
    public void AFailedLoadIsTriedAgain()
    {
        var controller = new OneModel();
        Load();
        Load();
        Assert.False(controller.IsAssetLoaded("no such model"));
        Assert.Equal(2, _run.Lines.Count(line => line.Contains("Failed to load asset: no such model")));

        void Load() => Wait(controller.TryLoadAsset("no such model"));
    }

    private void Wait(IEnumerator<Wait> steps)
    {
        var load = _run.Host.Run(steps);
        _run.Host.RunUntil(() => load.IsDone, 20);
    }

    private sealed class OneModel : AddressableController
    {
        public override IEnumerator<Wait> Init()
        {
            yield break;
        }
    }
}
