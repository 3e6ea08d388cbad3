using Engine;

namespace Game;

/// <summary>Plays the game as a person would, to find crashes, dead ends and a dull balance.</summary>
public static class AutoPlayer
{
    /// <summary>
    /// Play so many levels after <see cref="GameProgram.Start"/>, reporting a line of <c>name=value</c> for each.
    /// Whatever went wrong is thrown.
    /// </summary>
    public static IEnumerator<Wait> Play(int levels, Action<string> report) =>
        throw new NotSupportedException("The automatic player can't play yet.");
}
