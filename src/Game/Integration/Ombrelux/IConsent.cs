using Engine;

namespace Game;

/// <summary>What has to be settled with the player before the game begins, by law or by the publisher.</summary>
public interface IConsent
{
    /// <summary>This version is too old to be played.</summary>
    bool IsUpdateRequired(OpenResponse response);

    /// <summary>Ends when the player has decided.</summary>
    IEnumerator<Wait> Ask(OpenResponse response);
}

/// <summary>This game knows nothing about its players that would need a question.</summary>
public sealed class NoConsentNeeded : IConsent
{
    public bool IsUpdateRequired(OpenResponse response) => false;

    public IEnumerator<Wait> Ask(OpenResponse response)
    {
        yield break;
    }
}
