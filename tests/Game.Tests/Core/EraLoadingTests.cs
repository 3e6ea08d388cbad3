/*
 * Follows a timeline's models through loading, placing and release. The load methods are
 * coroutines, so each test plays them to the end through TestGame before it looks at
 * LoadedAssetReferences or the log. Loading another era drops the labels of the one before.
 */
using Engine;
using Game.Core;
using Game.Extras;
using Game.Levels;
using Game.Modes;

namespace Game.Tests.Core;

public sealed class EraLoadingTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void LoadingTheNextEraReleasesThePreviousErasModels()
    {
        var progress = _game.LoadSave().LevelData;
        var controller = new TimelineAddressableController();
        string first = LoadCurrent();
        Assert.Equal([first], controller.LoadedAssetReferences);
        Assert.Equal(first, LoadCurrent());
        // Two loads of the same era leave one log line, so the second call reused what was there.
        Assert.Single(_game.LogLines, line => line.Contains("Asset loaded: "));

        // The current era follows from the save's progress, so changing the index redirects the
        // next load.
        progress.eraIndex = 1;
        string second = LoadCurrent();
        Assert.NotEqual(first, second);
        Assert.Equal([second], controller.LoadedAssetReferences);

        string LoadCurrent()
        {
            _game.Play(controller.TryLoadCurrentTimelineAssets(), timeout: 20);
            return GameplayRuntimeConfig.CurrentEra.Theme.Label;
        }
    }

    [Fact]
    public void AModelCanBePlacedWhileItsEraIsLoaded()
    {
        var controller = new TimelineAddressableController();
        var battle = BattleContainer.Current.Battles[1].Era.Theme;
        _game.Play(controller.TryLoadEraAssets(BattleContainer.Current.Battles[1].Era), timeout: 20);
        Assert.Equal([battle.Label], controller.LoadedAssetReferences);

        var position = Scenes.Add(new SceneObject());
        Assert.True(controller.TryInstantiateAsset<ModelView>(battle.Boss, position, out var view));
        Assert.Equal(battle.Boss, view.Model!.Name);
        // The boss is loaded but has no Animator to return, so the call must report failure.
        Assert.False(controller.TryInstantiateAsset<Animator>(battle.Boss, position, out _));

        _game.Play(controller.TryLoadEraAssets(DungeonContainer.Current.Dungeons[^1].Era), timeout: 20);
        Assert.False(controller.TryInstantiateAsset(battle.Boss, position, out _));
        _game.Host.Step();
        // The one child is the view placed by the successful call; neither failed call may leave
        // an object behind.
        Assert.Single(position.Children);
    }

    [Fact]
    public void AFailedAssetLoadIsRetried()
    {
        var controller = new TestController();
        Load();
        Load();
        Assert.False(controller.IsAssetLoaded("no such model"));
        // One line per attempt: a failure must not be remembered as loaded or as not worth trying
        // again.
        Assert.Equal(2, _game.LogLines.Count(line => line.Contains("Failed to load asset: no such model")));

        void Load() => _game.Play(controller.TryLoadAsset("no such model"), timeout: 20);
    }

    /// <summary>
    /// Adds only an Init that ends at once, so the inherited loading code can be tested alone.
    /// </summary>
    private sealed class TestController : AddressableController
    {
        public override IEnumerator<Wait> Init()
        {
            yield break;
        }
    }
}
