namespace Game;

/// <summary>The rules of talents and research.</summary>
public sealed class TalentSystemConfig
{
    /// <summary>Seconds that one video takes off a research.</summary>
    public float RwSkipResearchTime = 1800;
}
