namespace Game.Progression;

public sealed class TalentSystemConfig
{
    /// <summary>Seconds of research skipped by one rewarded ad.</summary>
    public float RwSkipResearchTime = 1800;
}
