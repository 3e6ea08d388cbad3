using Engine;

namespace Game.Tools;

/// <summary>
/// Takes over from <see cref="Bot.Settle"/> where closing things is not enough, as in a tutorial or on a screen with its own way out.
/// Implementations in this assembly are found by reflection.
/// </summary>
internal interface IAutoPlayerGuide
{
    /// <summary>True while the game is not back at rest because of this guide's feature.</summary>
    bool IsActive { get; }

    /// <summary>Takes one or more steps; called again for as long as <see cref="IsActive"/> is true.</summary>
    IEnumerator<Wait> Follow();
}
