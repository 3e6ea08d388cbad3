using Engine;

namespace Game.Levels;

/// <summary>A sign on a road object, which nothing hides during a run. It fades once the crowd has passed, where it would only be in the way.</summary>
public abstract class RoadSign : Canvas
{
    /// <summary>In metres ahead of the crowd.</summary>
    private const float MaxReadingDistance = 32;

    protected RoadSign() => IsWorldSpace = YieldsToNearer = true;

    protected bool IsPassed { get; private set; }

    /// <summary>Where the crowd passes it along the road.</summary>
    protected virtual float End => WorldPosition.Z;

    /// <summary>False for a sign so far ahead that its small print would only clutter the road.</summary>
    public static bool IsReadable(Canvas sign) => !GameManager.Exists || !GameManager.Instance.IsRunning
        || LevelManager.Instance.CurrentLevel?.Player is not { } player || sign.WorldPosition.Z - player.WorldPosition.Z < MaxReadingDistance;

    protected override void Update()
    {
        if (IsPassed || !GameManager.Exists || !GameManager.Instance.IsRunning || LevelManager.Instance.CurrentLevel?.Player is not { } player)
        {
            return;
        }

        IsInFront = true;
        if (End < player.WorldPosition.Z)
        {
            Pass();
        }
    }

    protected void Pass()
    {
        IsPassed = true;
        IsInFront = false;
        FadeTo(0, 0.15f);
    }
}
