/*
 * Plays dungeon levels by steering: each Play call creates a DungeonLanePicker for the current
 * level and hands its PickX to the base class's Steer loop. Steering.Worst makes that picker
 * careless.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Modes;

namespace Game.Tools;

internal sealed class DungeonBot() : ChallengeBot(NavigationState.Dungeon, GameMode.Dungeon)
{
    protected override string Position => $"dungeon={LevelData.Current.DungeonIndex + 1} level={LevelData.Current.DungeonLevelIndex + 1}";

    protected override IEnumerator<Wait> Play(ChallengeRun run, Steering steering)
    {
        var level = DungeonLevelManager.Instance.CurrentLevel!;
        return Steer(run, new AutoSteering(steering, level.Player, new DungeonLanePicker(level, level.Player, steering == Steering.Worst).PickX));
    }
}
