using Engine;

namespace Game.Levels;

/// <summary>Lets time run faster while the player can only watch, which doesn't change how the run or the fight goes.</summary>
/// <param name="acceleration">By how much the time scale may grow in a second. It falls at once.</param>
public abstract class FastForward(float acceleration) : Component
{
    protected override void Update()
    {
        if (Time.Scale > 0) // not paused
        {
            Time.Scale = MathF.Min(FindTimeScale(), Time.Scale + acceleration * Time.RealDelta);
        }
    }

    protected override void OnDisabled()
    {
        if (Time.Scale > 0)
        {
            Time.Scale = 1;
        }
    }

    /// <returns>At least 1.</returns>
    protected abstract float FindTimeScale();
}
