using Engine;
using Game.App;
using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>The saved game with which the automatic player began a run.</summary>
/// <param name="Level">The number of the run in its era, from 1.</param>
internal sealed record SavedRun(EraType Era, int Level, string Game)
{
    private const float Timeout = 1e6f; // in seconds

    /// <summary>Plays from a new game on.</summary>
    public static Task<List<SavedRun>> Record(int runs, int seed) => HostThread.Start(() => Play(runs), seed);

    private static List<SavedRun> Play(int runs)
    {
        var saved = new List<SavedRun>();
        GameProgram.Start(Host.Current);
        var playing = Host.Current.Run(AutoPlayer.Play(runs, static _ => { }, new AutoPlayOptions { BeforeRun = () => saved.Add(Save()) }));
        Host.Current.RunUntil(() => playing.IsDone, Timeout);
        return playing.Error == null ? saved : throw playing.Error;
    }

    private static SavedRun Save() => new(GameplayRuntimeConfig.Instance.CurrentEra.EraType, LevelData.Current.CurrentLevelIndex + 1, SavedGameJson.Write(DataManager.Instance.Root));
}
