using Engine;

namespace Game.Integration;

/// <summary>Version and privacy consent checks that run before the game starts.</summary>
public interface IConsentProvider
{
    /// <summary>Returns true if this version is too old to play.</summary>
    bool IsUpdateRequired(OpenResponse response);

    /// <summary>Completes when the player has made the privacy choices.</summary>
    /// <param name="onReady">Called once, with whether the provider is initialized and whether the player will be prompted.</param>
    IEnumerator<Wait> Collect(ConsentContext context, Action<bool, bool> onReady);
}

/// <param name="IsEnabled">True if the publisher has enabled consent prompts.</param>
/// <param name="IsInEea">True if the player is in the European Economic Area.</param>
/// <param name="IsForced">True to prompt even players who have already answered.</param>
public readonly record struct ConsentContext(bool IsEnabled, bool IsInEea, bool IsForced);
