using System.Numerics;
using Engine;

namespace Game;

/// <summary>A regular road section with the era's scenery on both sides.</summary>
public sealed class StandardSection(SectionType sectionType) : Section
{
    private const float RoadEdge = 6.5f;
    private const float SceneryDepth = 9;
    private const float SceneryDistance = 7;

    public override SectionType SectionType => sectionType;

    public override void LayStrips(EraLook theme)
    {
        base.LayStrips(theme);
        var models = theme.Scenery.Where(IsThere).Select(Assets.Get<Model>).ToList();
        if (models.Count == 0)
        {
            return;
        }

        // Fixed seed, so a level's scenery is the same on every load.
        var rng = new Dice((int)NodeStart.WorldPosition.Z + models.Count);
        for (float z = NodeStart.LocalPosition.Z; z < NodeEnd.LocalPosition.Z; z += SceneryDistance)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                var model = models[rng.Below(models.Count)];
                float radius = MathF.Max(model.Bounds.Size.X, model.Bounds.Size.Z) / 2;
                Add(new SceneObject
                {
                    Name = "Scenery",
                    LocalPosition = new Vector3(side * (RoadEdge + radius + rng.Between(0, SceneryDepth)), 0, z + rng.Between(0, SceneryDistance)),
                    LocalAngles = new Vector3(0, rng.Between(0, 360), 0),
                    LocalScale = new Vector3(rng.Between(0.75f, 1)),
                    Components = [new ModelView { Model = model }],
                });
            }
        }
    }
}
