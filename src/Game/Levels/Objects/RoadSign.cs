using Engine;

namespace Game.Levels;

/// <summary>A sign on a road object, which nothing hides during a run. It fades once the crowd has passed, where it would only be in the way.</summary>
public abstract class RoadSign : Canvas
{
    private bool _isPassed;

    protected RoadSign() => IsWorldSpace = YieldsToNearer = true;

    protected override void Update()
    {
        if (_isPassed || !GameManager.Instance.IsRunning || LevelManager.Instance.CurrentLevel?.Player is not { } player)
        {
            return;
        }

        _isPassed = WorldPosition.Z < player.WorldPosition.Z;
        IsInFront = !_isPassed;
        if (_isPassed)
        {
            FadeTo(0, 0.15f);
        }
    }
}
