using Engine;

namespace Game.Integration;

/// <summary>Never prompts, because the game collects no data that requires consent.</summary>
public sealed class NullConsentProvider : IConsentProvider
{
    public bool IsUpdateRequired(OpenResponse response) => false;

    public IEnumerator<Wait> Collect(ConsentContext context, Action<bool, bool> onReady)
    {
        onReady(false, false);
        yield break;
    }
}
