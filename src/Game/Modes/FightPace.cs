using Engine;

namespace Game.Modes;

/// <summary>Lets time run faster while the player can only watch a fight, which doesn't change how it goes.</summary>
public abstract class FightPace : Component
{
    /// <summary>By how much the time scale may grow in a second.</summary>
    private const float Acceleration = 2;

    /// <summary>Works only while the fight lasts.</summary>
    public void Init(ChallengeRun run)
    {
        Active = false;
        run.Started += () => Active = true;
        run.Ended += _ => Active = false;
    }

    protected override void Update()
    {
        if (Time.Scale > 0) // not paused
        {
            Time.Scale = MathF.Min(FindTimeScale(), Time.Scale + Acceleration * Time.RealDelta);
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
