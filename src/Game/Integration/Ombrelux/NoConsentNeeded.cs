using Engine;

namespace Game;

/// <summary>Never prompts, because the game collects no data that requires consent.</summary>
public sealed class NoConsentNeeded : IConsent
{
    public bool IsUpdateRequired(OpenResponse response) => false;

    public IEnumerator<Wait> Collect(ConsentCase consentCase, Action<bool, bool> ready)
    {
        ready(false, false);
        yield break;
    }
}
