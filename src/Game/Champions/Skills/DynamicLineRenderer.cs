using System.Numerics;
using Engine;

namespace Game.Champions;

/// <summary>A beam from the prop's position to a point that may move, with the look's model at its source.</summary>
public sealed class DynamicLineRenderer : SkillProp
{
    public static new readonly Template<DynamicLineRenderer> Template = new(static () => new DynamicLineRenderer());

    private readonly LineView _line = new();

    private DynamicLineRenderer() => Add(_line);

    public override void Dress(SkillCast cast, SkillLook look)
    {
        base.Dress(cast, look);
        _line.Color = look.Color;
        _line.Active = false;
    }

    /// <param name="fill">The share of the way to the end that the beam covers.</param>
    public void SetLine(Vector3 end, float fill, float width)
    {
        _line.Active = fill > 0 && width > 0;
        _line.From = WorldPosition;
        _line.To = end;
        _line.Fill = Math.Clamp(fill, 0, 1);
        _line.Width = width;
    }
}
