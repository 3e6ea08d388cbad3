/*
 * Defines a gallery page for each era, a few seconds into a run, and one for the boss wave. Era
 * pages call StartRun, which starts the game and grows the crowd to a fixed size. The wave page
 * also moves the player close to the last road section and waits for the boss label.
 */
using Engine;
using Game.Levels;

namespace Game.Tools;

/// <summary>Every era a few seconds into a run, with a grown crowd.</summary>
internal sealed class EraPages : IGalleryPages
{
    private const int Warriors = 22;

    /// <summary>
    /// Positions become the timeline and era numbers of the pages, so the order matters: "vikings"
    /// gives run-era-2-1-vikings with progress (2, 1, 4).
    /// </summary>
    private static readonly string[][] _timelines =
    [
        ["prehistoric", "egypt", "sparta", "medieval", "pirates", "renaissance"],
        ["vikings", "samurai", "wild-west", "modern", "mafia"],
        ["maya", "magic", "cyberpunk", "space"],
    ];

    public IEnumerable<GalleryPage> Pages => _timelines.SelectMany((eras, timeline) => eras.Select((name, era) =>
        new GalleryPage($"run-era-{timeline + 1}-{era + 1}-{name}") { Progress = (timeline + 1, era + 1, 4), Open = StartRun, SettleSeconds = 4.7f }))
        .Append(new("run-wave") { Progress = (1, 6, 5), Script = FightWave, Ready = IsBossOut, SettleSeconds = 1.2f });

    private static bool IsBossOut() => GalleryPage.Shows<Ui.BossProgressLabel>();

    private static IEnumerator<Wait> FightWave()
    {
        StartRun();
        var player = GameManager.Instance.PlayerManager!;
        player.WorldPosition = LevelManager.Instance.CurrentLevel!.Road.LastSection.NodeStart.WorldPosition - new System.Numerics.Vector3(0, 0, 18);
        // Invincible warriors keep the crowd whole until the boss appears.
        foreach (var warrior in player.GetCrowdController().Warriors)
        {
            warrior.ToggleInvincibility(true);
        }

        yield return Wait.Until(IsBossOut);
    }

    private static void StartRun()
    {
        GameManager.Instance.StartGame();
        var crowd = GameManager.Instance.PlayerManager!.GetCrowdController();
        // Adds only the missing warriors: with 5 alive it adds 17 to reach 22.
        crowd.IncreaseWarriorCount(Warriors - crowd.GetAliveWarriorCount());
    }
}
