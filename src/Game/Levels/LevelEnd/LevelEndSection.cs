using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>The last road section, from the finish line to the era gate.</summary>
public sealed class LevelEndSection : Section
{
    /// <summary>Relative to the start node.</summary>
    public const float FinishLineZ = -12;

    private const float LevelEndZ = 2;

    public LevelEndSection()
    {
        NodeStart.Add(new SectionStarter(SectionType.LevelEndShooter) { LocalPosition = new Vector3(0, 0, FinishLineZ) });
        NodeStart.Add(new SceneObject
        {
            Name = "Finish line",
            LocalPosition = new Vector3(0, 0.02f, FinishLineZ),
            Components = [new ModelView { Model = Assets.Get<Model>("finish_line") }],
        });
        NodeEnd.Add(new SectionStarter(SectionType.LevelEnd) { LocalPosition = new Vector3(0, 0, LevelEndZ) });
    }
}
