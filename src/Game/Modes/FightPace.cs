using Game.Levels;

namespace Game.Modes;

/// <summary>Fast-forward that works only while a fight lasts.</summary>
public abstract class FightPace() : FastForward(acceleration: 2)
{
    public void Init(ChallengeRun run)
    {
        Active = false;
        run.Started += () => Active = true;
        run.Ended += _ => Active = false;
    }
}
