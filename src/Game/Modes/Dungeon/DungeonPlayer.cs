using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>The crowd that runs through a dungeon.</summary>
public sealed class DungeonPlayer() : SideModePlayer(GameMode.Dungeon, PlayerMovementSettings.Current)
{
    public override void Bump() => Runner.Bump();

    public override void ChangeSection(SectionType sectionType)
    {
        if (sectionType == SectionType.LevelEnd)
        {
            DungeonLevelManager.Instance.CompleteGame(true);
        }
    }

    protected override void OnKilled() => DungeonLevelManager.Instance.CompleteGame(false);
}
