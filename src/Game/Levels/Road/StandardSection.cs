using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A regular road section with the era's scenery on both sides.</summary>
public sealed class StandardSection(SectionType sectionType) : Section
{
    private const float RoadEdge = 6.5f;
    private const float SceneryDepth = 9;
    private const float ScenerySpacing = 7;

    public override SectionType SectionType => sectionType;

    public override void BuildStrips(EraTheme theme)
    {
        base.BuildStrips(theme);
        var models = theme.Scenery.Where(ModelExists).Select(Assets.Get<Model>).ToList();
        if (models.Count == 0)
        {
            return;
        }

        // Fixed seed, so a level's scenery is the same on every load.
        var rng = new Rng((int)NodeStart.WorldPosition.Z + models.Count);
        for (float z = NodeStart.LocalPosition.Z; z < NodeEnd.LocalPosition.Z; z += ScenerySpacing)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                var model = models[rng.NextInt(models.Count)];
                float radius = MathF.Max(model.Bounds.Size.X, model.Bounds.Size.Z) / 2;
                Add(new SceneObject
                {
                    Name = "Scenery",
                    LocalPosition = new Vector3(side * (RoadEdge + radius + rng.Range(0, SceneryDepth)), 0, z + rng.Range(0, ScenerySpacing)),
                    LocalAngles = new Vector3(0, rng.Range(0, 360), 0),
                    LocalScale = new Vector3(rng.Range(0.75f, 1)),
                    Components = [new ModelView { Model = model }],
                });
            }
        }
    }
}
