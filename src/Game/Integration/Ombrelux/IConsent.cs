using Engine;

namespace Game;

/// <summary>What has to be settled with the player before the game begins, by law or by the publisher.</summary>
public interface IConsent
{
    /// <summary>This version is too old to be played.</summary>
    bool IsUpdateRequired(OpenResponse response);

    /// <summary>Ends when the player has decided what may be known about him.</summary>
    /// <param name="ready">To be called once, with whether there is anything to decide with, and whether the player will be asked.</param>
    IEnumerator<Wait> Collect(ConsentCase consentCase, Action<bool, bool> ready);
}

/// <param name="IsEnabled">The publisher wants players to be asked.</param>
/// <param name="IsInEea">The law of the European Economic Area holds.</param>
/// <param name="IsForced">Ask also who was asked before.</param>
public readonly record struct ConsentCase(bool IsEnabled, bool IsInEea, bool IsForced);
