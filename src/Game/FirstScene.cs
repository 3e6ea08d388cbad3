using Engine;

namespace Game;

/// <summary>Shows that the game runs, until it has a first scene of its own.</summary>
internal sealed class FirstScene : Scene
{
    protected override void Build()
    {
    }
}
