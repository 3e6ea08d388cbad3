/*
 * Draws a straight connection as a stretched, rotated image with a coloured core inside an
 * outline. The position and angle are fixed in the constructor; the core gets its state colour
 * from UpdateView.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Connects a talent to one that requires it; gold once the first has been researched.</summary>
public sealed class TalentLine : Image
{
    private static readonly Color _activeColor = Color.FromHex("#FFD23F");
    private static readonly Color _inactiveColor = Color.FromHex("#4F6FB8");

    private readonly Talent _source;
    private readonly Image _core;

    public TalentLine(Talent source, Vector2 from, Vector2 to)
    {
        var span = to - from;
        _source = source;
        Color = Kit.Outline;
        Position = (from + to) / 2;
        Size = new(span.Length(), 32);
        // A span of (260, -256) gives a length of about 365 and an angle of about -44.6 degrees.
        LocalAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(span.Y, span.X)));
        Add(_core = new Image().Inset(0, 7, 0, 7));
    }

    public void UpdateView() => _core.Color = _source.IsActive ? _activeColor : _inactiveColor;
}
