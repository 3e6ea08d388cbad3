using Engine;

namespace Game.Levels;

/// <summary>Briefly flashes a model white when hit.</summary>
public sealed class HitFlash(ModelView view)
{
    private const float Duration = 0.12f;
    private static readonly Color _flashColor = new(1, 1, 1, 0.6f);

    private double _nextFlashTime;
    private Tween _tween;

    public void Play()
    {
        if (Time.Game < _nextFlashTime)
        {
            return; // let the flash finish, or sustained fire would hide the model's own color
        }

        _nextFlashTime = Time.Game + Duration;
        _tween.Kill();
        _tween = Tween.To(view, static view => view.Overlay, static (view, color) => view.Overlay = color, Color.Clear, Duration).From(_flashColor);
    }
}
