/*
 * Listens to the attached button from creation to destruction and shakes one transform channel on
 * each click. The derived class picks the channel and the default strength.
 */
using Engine;

namespace Game.Ui;

/// <summary>Shakes its button on each click. A click during a shake restarts the shake.</summary>
public abstract class ShakeOnClick(TransformChannel property, float strength) : Component
{
    private Tween _shake;

    public float Duration { get; init; } = 0.2f;

    public float Strength { get; init; } = strength;

    public int Vibrato { get; init; } = 1;

    public float Randomness { get; init; } = 90;

    public Ease Ease { get; init; } = Ease.InOutSine;

    private Button Button => (Button)Object;

    protected override void OnCreated() => Button.Clicked += ShakeButton;

    protected override void OnDestroyed() => Button.Clicked -= ShakeButton;

    private void ShakeButton()
    {
        // The old shake is brought to its end first, so the new one does not take a half-shaken
        // pose as its resting pose.
        _shake.Complete();
        _shake = Object.Shake(property, Strength, Duration, Vibrato, Randomness).Ease(Ease);
    }
}
