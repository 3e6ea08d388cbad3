/*
 * Slides a glow band across its own clipped area, and restarts the sweep if Play is called during
 * one.
 */
using Engine;

namespace Game.Ui;

/// <summary>A band of light that crosses its parent once.</summary>
public sealed class SweepingShine : Element
{
    private readonly Kit.Panel _band = new("glow") { Alpha = 0 };

    public SweepingShine()
    {
        ClipsChildren = true;
        HitTest = HitTestMode.None;
        Children = [_band];
        this.Inset(8, 8, 8, 8);
    }

    public void Play(float seconds, Color color)
    {
        Tween.KillAll(_band);
        _band.Size = new(360, ActualSize.Y * 3);
        // Half of both widths hides the band just outside the edge: with a width of 640, (640 +
        // 360) / 2 = 500.
        float offset = (ActualSize.X + _band.Size.X) / 2;
        _band.Position = new(-offset, 0);
        _band.Color = color;
        _band.Alpha = 1;
        _band.SlideTo(new(offset, 0), seconds).Ease(Ease.InOutCubic);
    }
}
