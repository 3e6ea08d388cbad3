using Game.Core;

namespace Game.Progression;

/// <summary>Entry point of talents and research.</summary>
public sealed class TalentManager : Singleton<TalentManager>
{
    public TalentSystemConfig TalentSystemConfig { get; } = new();

    public ResearchController ResearchController { get; } = new();

    public void Init() { }
}
