namespace Game.Levels;

/// <summary>What a crowd must achieve. <see cref="GameManager"/> ends the run accordingly.</summary>
public abstract class LevelGoalController
{
    /// <summary>True if a dead crowd may be revived.</summary>
    public abstract bool OffersRevive { get; }

    /// <param name="sectionType">How far the crowd has come.</param>
    public abstract RunResult GetResult(SectionType sectionType);
}
