using Engine;

namespace Game.Tools;

/// <summary>How the automatic player uses one feature between runs. Implementations in this assembly are found by reflection.</summary>
internal interface IAutoPlayerBehaviour
{
    /// <summary>Lower values act first, so rewards can be collected before they are spent.</summary>
    int Order => 0;

    /// <summary>True if <c>--meta off</c> skips this behaviour.</summary>
    bool IsMeta => true;

    /// <summary>Taps through the feature's real screens. Starts on the home screen and may end anywhere; see <see cref="Bot"/>.</summary>
    IEnumerator<Wait> BetweenRuns();
}
