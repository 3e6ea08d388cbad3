using System.Numerics;
using Engine;

namespace Game;

/// <summary>A stretch of road between two nodes. What is tied to the end moves with it.</summary>
public abstract class Section : SceneObject
{
    // A little less than the pieces are long: they are spread evenly, and must never leave a gap.
    private const float FloorLength = 9;
    private const float FenceLength = 4.6f;
    private const float GroundLength = 10;
    private const float GroundBeyond = 80;
    private const float FenceX = 5.4f;

    private readonly StripView _floor = new() { Spacing = FloorLength };
    private readonly StripView _ground = new() { Spacing = GroundLength };
    private readonly StripView _fenceRight = new() { Spacing = FenceLength };
    private readonly StripView _fenceLeft = new() { Spacing = FenceLength };

    protected Section() => Children = [NodeStart, NodeEnd, new SceneObject { Name = "Strips", Components = [_floor, _ground, _fenceRight, _fenceLeft] }];

    public SceneObject NodeStart { get; } = new() { Name = "Start node" };

    public SceneObject NodeEnd { get; } = new() { Name = "End node" };

    public abstract SectionType SectionType { get; }

    /// <summary>So far the road goes on behind the end node.</summary>
    protected virtual float RoadBeyond => 0;

    public virtual void Init(SectionData sectionData)
    {
        WorldPosition = sectionData.SectionParentPosition;
        NodeStart.WorldPosition = sectionData.StartNodePosition;
        NodeEnd.WorldPosition = sectionData.EndNodePosition;
    }

    /// <summary>Lay floor and fences between the nodes, which the level's end may have moved meanwhile.</summary>
    public virtual void LayStrips(EraLook look)
    {
        Lay(_floor, [look.Road], 0, RoadBeyond);
        Lay(_ground, [look.Ground], 0, GroundBeyond); // the next section's lies in the same place
        Lay(_fenceRight, [look.Fence], FenceX, RoadBeyond);
        Lay(_fenceLeft, [look.Fence], -FenceX, RoadBeyond);
    }

    /// <summary>What is only seen may be missing: the road can be played without it.</summary>
    protected static bool IsThere(string model)
    {
        bool isThere = Assets.Has<Model>(model);
        if (!isThere && model != "")
        {
            Log.Write($"models/{model}.glb is missing");
        }

        return isThere;
    }

    private void Lay(StripView strip, List<string> models, float x, float beyond)
    {
        strip.Models = models.Where(IsThere).Select(Assets.Get<Model>).ToArray();
        strip.From = NodeStart.LocalPosition + new Vector3(x, 0, 0);
        strip.To = NodeEnd.LocalPosition + new Vector3(x, 0, beyond);
    }
}
