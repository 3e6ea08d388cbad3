/*
 * Moves the image's fill at a constant speed towards a requested amount. One tween is tracked, and
 * it is completed before a new fill, on a reset and on disabling.
 */
using Engine;

namespace Game.Extras;

/// <summary>A filled image whose fill amount is tweened.</summary>
public sealed class FillableImage : Image
{
    private Tween _fillTween;

    public float FillDuration { get; init; } = 0.5f;

    public void Init(float percentage, Sprite? sprite = null)
    {
        Fill = percentage;
        Sprite = sprite ?? Sprite;
    }

    public void FillTo(float percentage)
    {
        _fillTween.Complete();
        _fillTween = Tween.To(this, static image => image.Fill, static (image, fill) => image.Fill = fill, percentage, FillDuration).Ease(Ease.Linear);
    }

    public void ResetFiller()
    {
        _fillTween.Complete();
        // Set after completing the tween, whose final value would otherwise replace the zero.
        Fill = 0;
    }

    protected override void OnDisabled() => _fillTween.Complete();
}
