using Engine;
using Game.Player;

namespace Game.Modes;

/// <summary>The camera rig of the dungeon and the tower: a view for the menu, the run, a win and a loss.</summary>
public sealed class DungeonCamera : SceneObject
{
    private readonly CameraManager _cameras = new();

    public DungeonCamera() => Children = [_cameras];

    public void Init(SceneObject player, CameraSettings settings, ChallengeRun run)
    {
        _cameras.Init(player, settings);
        run.Started += () => _cameras.SetCameraState(CameraState.Default);
        run.Ended += isWon => _cameras.SetCameraState(isWon ? CameraState.Win : CameraState.Lose);
    }
}
