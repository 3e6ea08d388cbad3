namespace Game;

/// <summary>Guides the player through what is new.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    /// <summary>Set up what the features have registered.</summary>
    public void Init() { }
}
