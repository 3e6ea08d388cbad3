using Engine;

namespace Game;

/// <summary>The heaviest moment of a run, to be measured: 45 warriors, 25 enemies, 600 bullets and 40 numbers.</summary>
public sealed class FullFight : Scene
{
    protected override void Build()
    {
    }
}
