using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>The crowd that runs through a dungeon.</summary>
public sealed class DungeonPlayer() : SideModePlayer(GameMode.Dungeon, PlayerMovementSettings.Instance)
{
    public void Setup(SpawnData playerSpawnData)
    {
        WorldPosition = playerSpawnData.position;
        LocalAngles = playerSpawnData.rotation;
    }

    public override float Bump(float distance) => Bump();

    public override float Bump() => GetPlayerRunnerController().Bump();

    public override void ChangeSection(SectionType sectionType) => DungeonLevelManager.Instance.ChangeSection(sectionType);

    protected override void OnKilled() => DungeonLevelManager.Instance.CompleteGame(false);
}
