using Engine;
using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>Plays a road in the game itself, because no estimate knows all that a grown crowd touches in passing.</summary>
/// <param name="progress">When the road is usually played; all three count from 1.</param>
/// <param name="game">The saved game to play it with, which has a progress of its own. Without one, usual upgrades are made up.</param>
internal sealed class RoadTrial((int Timeline, int Era, int Level) progress, LevelSpawnData road, string? game = null)
{
    private const float Timeout = 200; // in seconds
    private const int MaxRuns = 8; // of an era; upgrades from later runs don't count
    private const int UpgradesPerRun = 2, RunsPerRecruit = 3;
    private const int EvolvedPerTimeline = 12;

    private readonly string _file = LevelFiles.Write(road); // a run changes what it plays
    private int _brokenLayers;
    private float _strength;

    private int Runs => Math.Min(progress.Level, MaxRuns);

    /// <summary>
    /// What the road pays a player who steers to one edge and lets go, as a share of a good player's coins or layers. A careless player
    /// may get twice as much.
    /// </summary>
    public float GetIdleShare()
    {
        var best = Play(Steering.Best);
        return new[] { GetShare(Steering.Left), GetShare(Steering.Right), GetShare(Steering.Worst) / 2 }.Max();

        float GetShare(Steering steering)
        {
            var run = Play(steering);
            return MathF.Max(run.Coins / MathF.Max(1, best.Coins), run.Layers / MathF.Max(1, best.Layers));
        }
    }

    /// <summary>The damage a second of a good player's crowd at its strongest.</summary>
    public float GetStrength() => Play(Steering.Best).Strength;

    private RunResult Play(Steering steering) => HostThread.Start(() => PlayHere(steering)).Result;

    private RunResult PlayHere(Steering steering)
    {
        var run = Host.Current.Run(Run(steering));
        Host.Current.RunUntil(() => run.IsDone, Timeout);
        return run.Error == null ? new(CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin), _brokenLayers, _strength) : throw run.Error;
    }

    private IEnumerator<Wait> Run(Steering steering)
    {
        yield return Wait.For(GalleryRunner.Open(new GalleryPage("road") { Progress = progress, Save = Prepare }));
        var data = FlatJson.Read<LevelSpawnData>(_file);
        data.Rescale(GameplayRuntimeConfig.Instance.CurrentEra.LevelScale);
        data.ScaleGates(GameplayRuntimeConfig.Instance.CurrentEra.GateScale);
        LevelManager.Instance.LoadNextLevel(data);
        yield return Wait.Until(AutoPlayer.IsAtHome);
        GameManager.Instance.StartGame();
        var level = LevelManager.Instance.CurrentLevel!;
        if (game == null)
        {
            FillTimeMachines(level.TimeMachineManager);
        }

        var wall = HexagonLevelEndController.Current!;
        var hand = new AutoSteering(steering, level, level.Player);
        while (GameManager.Instance.IsRunning)
        {
            hand.Steer();
            _strength = MathF.Max(_strength, level.Player.GetPlayerShooterController().GetFullDamagePerSecond());
            yield return Wait.Frame;
        }

        _brokenLayers = wall.BrokenLayers;
    }

    private void Prepare(GallerySave save)
    {
        if (game == null)
        {
            BuyUpgrades(save);
        }
        else
        {
            SavedGameJson.Populate(save.Root, game);
        }
    }

    /// <summary>What most players have by then. Warriors of a higher level stand in for the companions of later timelines.</summary>
    private void BuyUpgrades(GallerySave save)
    {
        var player = save.Get<PlayerData>();
        player.fireRateLevel = player.AddPeopleLevel = UpgradesPerRun * Runs;
        player.EvolveLevel = UpgradesPerRun * Runs + EvolvedPerTimeline * (progress.Timeline - 1);
        player.fireRate = 1 + 0.1f * (player.fireRateLevel - 1);
        player.incomeMultiplier = 1 + 0.2f * Runs;
        player.range = PlayerData.DefaultRange + 0.3f;
    }

    private void FillTimeMachines(TimeMachineManager machines)
    {
        for (int i = 0; i < (Runs + 1) / RunsPerRecruit; i++)
        {
            machines.Hit(machines.Threshold);
        }
    }

    private readonly record struct RunResult(float Coins, float Layers, float Strength);
}
