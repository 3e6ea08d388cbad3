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
            var load = _run.Host.Run(controller.TryLoadCurrentTimelineAssets());
            _run.Host.RunUntil(() => load.IsDone, 20);
            return GameplayRuntimeConfig.Instance.CurrentEra.Look.Label;
        }
    }

    [Fact]
    public void AFailedLoadIsTriedAgain()
    {
        var controller = new OneModel();
        Load();
        Load();
        Assert.False(controller.IsAssetLoaded("no such model"));
        Assert.Equal(2, _run.Lines.Count(line => line.Contains("Failed to load asset: no such model")));

        void Load()
        {
            var load = _run.Host.Run(controller.TryLoadAsset("no such model"));
            _run.Host.RunUntil(() => load.IsDone, 5);
        }
    }

    private sealed class OneModel : AddressableController
    {
        public override IEnumerator<Wait> Init()
        {
            yield break;
        }
    }
}
