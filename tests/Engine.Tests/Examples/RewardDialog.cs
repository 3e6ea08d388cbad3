/*
 * Builds a full-screen dialog that starts inactive, pops up with the coins won and shrinks away
 * when its button is clicked. Open and Close share one motion, and each kills the running one
 * before starting its own, so they never animate the panel against each other.
 */
namespace Engine.Tests.Examples;

public sealed class RewardDialog : Element
{
    private readonly Image _panel;
    private readonly Label _amount;
    /// <summary>
    /// Still the default value at the first Open, so Kill has to accept that.
    /// </summary>
    private Sequence _motion;

    public RewardDialog()
    {
        Anchor = Anchor.Fill;
        Active = false;
        Children =
        [
            new Image { Anchor = Anchor.Fill, Color = Color.Black.Fade(0.6f) }, // blocks touches to the UI behind
            _panel = new Image
            {
                Sprite = Assets.Get<Sprite>("panel"), Size = new(900, 1150),
                Children =
                [
                    _amount = new Label { FontSize = 90 },
                    Claim = new Button { Anchor = Anchor.Bottom, Position = new(0, 40), Size = new(460, 150), OnClick = Close },
                ],
            },
        ];
    }

    public Button Claim { get; }

    public void Open(int coins)
    {
        Active = true;
        _amount.Write($"+{coins}<sprite name=\"Coin\">");
        _motion.Kill(); // the close animation may still be running
        _motion = Sequence.Of(this)
            .Append(_panel.ScaleTo(1, 0.4f).From(0).Ease(Ease.OutBack))
            .Append(Claim.ScaleTo(1, 0.25f).From(0).Ease(Ease.OutBack.Overshoot(3)));
    }

    private void Close()
    {
        _motion.Kill();
        // The dialog stays active until the panel has shrunk, otherwise the animation would not be
        // seen.
        _motion = Sequence.Of(this).Append(_panel.ScaleTo(0, 0.4f).Ease(Ease.InOutSine)).OnComplete(() => Active = false);
    }
}
