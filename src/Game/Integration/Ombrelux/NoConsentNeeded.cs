using Engine;

namespace Game;

/// <summary>This game knows nothing about its players that would need a question.</summary>
public sealed class NoConsentNeeded : IConsent
{
    public bool IsUpdateRequired(OpenResponse response) => false;

    public IEnumerator<Wait> Collect(ConsentCase consentCase, Action<bool, bool> ready)
    {
        ready(false, false);
        yield break;
    }
}
