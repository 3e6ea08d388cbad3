namespace Game;

/// <summary>The cards that make all warriors better.</summary>
public sealed class CardManager : Singleton<CardManager>
{
    public void Init() { }
}
