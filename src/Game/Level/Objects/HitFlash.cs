using Engine;

namespace Game;

/// <summary>Briefly flashes a model white when hit.</summary>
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
            return; // let the flash finish, or sustained fire would hide the model's own color
        }

        _next = Time.Game + Seconds;
        _tween.Kill();
        _tween = Tween.To(view, static view => view.Cover, static (view, cover) => view.Cover = cover, Color.Clear, Seconds).From(_light);
    }
}
