using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A stretch of road between a start node and an end node. Children of the end node move with it.</summary>
public abstract class Section : SceneObject
{
    // Spacings are slightly shorter than the models, so evenly distributed tiles never leave a gap.
    private const float FloorLength = 9;
    private const float FenceLength = 4.6f;
    private const float GroundLength = 10;
    private const float GroundExtension = 80;
    private const float FenceX = 5.4f;

    private readonly StripView _floor = new() { Spacing = FloorLength };
    private readonly StripView _ground = new() { Spacing = GroundLength };
    private readonly StripView _fenceRight = new() { Spacing = FenceLength };
    private readonly StripView _fenceLeft = new() { Spacing = FenceLength };

    protected Section() => Children = [NodeStart, NodeEnd, new SceneObject { Name = "Strips", Components = [_floor, _ground, _fenceRight, _fenceLeft] }];

    public SceneObject NodeStart { get; } = new() { Name = "Start node" };

    public SceneObject NodeEnd { get; } = new() { Name = "End node" };

    public abstract SectionType SectionType { get; }

    /// <summary>Metres of road drawn past the end node.</summary>
    protected virtual float RoadExtension => 0;

    public virtual void Init(SectionData sectionData)
    {
        WorldPosition = sectionData.SectionParentPosition;
        NodeStart.WorldPosition = sectionData.StartNodePosition;
        NodeEnd.WorldPosition = sectionData.EndNodePosition;
    }

    /// <summary>Tiles the floor, ground and fences between the nodes' current positions.</summary>
    public virtual void BuildStrips(EraTheme theme)
    {
        BuildStrip(_floor, [theme.Road], 0, RoadExtension);
        BuildStrip(_ground, [theme.Ground], 0, GroundExtension); // overlaps the next section's ground
        BuildStrip(_fenceRight, [theme.Fence], FenceX, RoadExtension);
        BuildStrip(_fenceLeft, [theme.Fence], -FenceX, RoadExtension);
    }

    /// <summary>A missing decorative model is only logged, since the level is playable without it.</summary>
    protected static bool ModelExists(string model)
    {
        bool isThere = Assets.Has<Model>(model);
        if (!isThere && model != "")
        {
            Log.Write($"models/{model}.glb is missing");
        }

        return isThere;
    }

    private void BuildStrip(StripView strip, List<string> models, float x, float extension)
    {
        strip.Models = models.Where(ModelExists).Select(Assets.Get<Model>).ToArray();
        strip.From = NodeStart.LocalPosition + new Vector3(x, 0, 0);
        strip.To = NodeEnd.LocalPosition + new Vector3(x, 0, extension);
    }
}
