using Game.Core;

namespace Game.Progression;

/// <summary>Entry point of cards, which boost all warriors.</summary>
public sealed class CardManager : Singleton<CardManager>
{
    public void Init() { }
}
