using Engine;

namespace Game.Ui;

/// <summary>A dialog that covers the screen and fades instead of scaling. It lasts long enough to absorb a double click on closing.</summary>
public abstract class FullScreenDialog(Element page, params Button[] exitButtons) : DialogBase(page, page, exitButtons)
{
    private const float FadeInSeconds = 0.12f;

    /// <summary>The hint to tap lies over the menu, where one tap too many would open another page.</summary>
    public override void Exit()
    {
        if (IsEnabled && InputBlocker.FindPageButtonBehind(this) != null)
        {
            InputBlocker.CatchRepeatedTaps(this);
        }

        base.Exit();
    }

    protected override Sequence PlayFadeIn() => Sequence.Of(this).Append(FadeTo(1, FadeInSeconds).From(0));

    protected override Sequence PlayFadeOut() => Sequence.Of(this).Append(FadeTo(0, DoubleClickSeconds));
}
