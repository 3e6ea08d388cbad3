namespace Game;

/// <summary>Talents and their research.</summary>
public sealed class TalentManager : Singleton<TalentManager>
{
    public void Init() { }
}
