using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A stretch of road between a start node and an end node. Children of the end node move with it.</summary>
public class Section : SceneObject
{
    private const float FloorLength = 10;
    private const float FenceLength = 5;
    private const float GroundLength = 12;
    private const float FenceX = 5.4f;

    private readonly StripView _floor = new() { Spacing = FloorLength };
    private readonly StripView _ground = new() { Spacing = GroundLength };
    private readonly StripView _fenceRight = new() { Spacing = FenceLength };
    private readonly StripView _fenceLeft = new() { Spacing = FenceLength };

    public Section() => Children = [NodeStart, NodeEnd, new SceneObject { Name = "Strips", Components = [_floor, _ground, _fenceRight, _fenceLeft] }];

    public SceneObject NodeStart { get; } = new() { Name = "Start node" };

    public SceneObject NodeEnd { get; } = new() { Name = "End node" };

    public void Init(SectionData sectionData)
    {
        WorldPosition = sectionData.SectionParentPosition;
        NodeStart.WorldPosition = sectionData.StartNodePosition;
        NodeEnd.WorldPosition = sectionData.EndNodePosition;
    }

    /// <summary>Tiles the floor, ground and fences between the nodes' current positions.</summary>
    /// <param name="extension">Metres drawn past the end node.</param>
    public void BuildStrips(EraTheme theme, float extension)
    {
        BuildStrip(_floor, theme.Road, 0, extension);
        BuildStrip(_ground, theme.Ground, 0, extension);
        BuildStrip(_fenceRight, theme.Fence, FenceX, extension);
        BuildStrip(_fenceLeft, theme.Fence, -FenceX, extension);
    }

    private void BuildStrip(StripView strip, string model, float x, float extension)
    {
        strip.Models = Landscape.LoadModels([model]);
        strip.From = NodeStart.LocalPosition + new Vector3(x, 0, 0);
        strip.To = NodeEnd.LocalPosition + new Vector3(x, 0, extension);
    }
}
