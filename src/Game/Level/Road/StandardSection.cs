using System.Numerics;
using Engine;

namespace Game;

/// <summary>A stretch to run on, with the era's scenery beside it.</summary>
public sealed class StandardSection(SectionType sectionType) : Section
{
    private const float SceneryFrom = 8;
    private const float SceneryTo = 17;
    private const float SceneryDistance = 6;

    public override SectionType SectionType => sectionType;

    public override void LayStrips(EraLook look)
    {
        base.LayStrips(look);
        if (look.Scenery.Count == 0)
        {
            return;
        }

        // The same level always looks the same.
        var dice = new Dice((int)NodeStart.WorldPosition.Z + look.Scenery.Count);
        for (float z = NodeStart.LocalPosition.Z; z < NodeEnd.LocalPosition.Z; z += SceneryDistance)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Add(new SceneObject
                {
                    Name = "Scenery",
                    LocalPosition = new Vector3(side * dice.Between(SceneryFrom, SceneryTo), 0, z + dice.Between(0, SceneryDistance)),
                    LocalAngles = new Vector3(0, dice.Between(0, 360), 0),
                    LocalScale = new Vector3(dice.Between(0.8f, 1.3f)),
                    Components = [new ModelView { Model = Assets.Get<Model>(look.Scenery[dice.Below(look.Scenery.Count)]) }],
                });
            }
        }
    }
}
