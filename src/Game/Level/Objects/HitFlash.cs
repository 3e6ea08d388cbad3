using Engine;

namespace Game;

/// <summary>Whatever is hit lights up for a moment, so that each shot is seen to land.</summary>
public sealed class HitFlash(ModelView view)
{
    private const float Seconds = 0.12f;
    private static readonly Color _light = new(1, 1, 1, 0.6f);

    private double _next;
    private Tween _tween;

    public void Play()
    {
        if (Time.Game < _next)
        {
            return; // under fire it flickers, or its own colour would never be seen
        }

        _next = Time.Game + Seconds;
        _tween.Kill();
        _tween = Tween.To(view, static view => view.Cover, static (view, cover) => view.Cover = cover, Color.Clear, Seconds).From(_light);
    }
}
