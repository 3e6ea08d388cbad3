using Engine;

namespace Game;

/// <summary>Leads on from what a run brought. It comes last, and works once.</summary>
public sealed class ContinueButton : Kit.Button
{
    private const float EnableSeconds = 0.35f, FadeSeconds = 0.25f;

    private Tween _scaling;

    public ContinueButton()
        : base(UIColor.Green, "CONTINUE", 60)
    {
        (Pin, Position, Size) = (Pin.Center, new(0, -660), new(540, 160));
        Add(new Kit.Sweep());
    }

    /// <summary>Pop in and wait for the player.</summary>
    public void Init(Action leave)
    {
        (Active, Alpha) = (true, 1);
        Clicked = () =>
        {
            Clicked = null;
            FadeTo(0, FadeSeconds);
            leave();
        };
        _scaling.Kill();
        _scaling = ScaleTo(1, EnableSeconds).From(0).Ease(Ease.OutBack.Overshoot(3));
    }

    public void Exit()
    {
        Clicked = null;
        _scaling.Complete();
        Active = false;
    }
}
