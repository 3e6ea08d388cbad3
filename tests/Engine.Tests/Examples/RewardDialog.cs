namespace Engine.Tests.Examples;

public sealed class RewardDialog : Element
{
    private readonly Image panel;
    private readonly Label amount;
    private Sequence motion;

    public RewardDialog()
    {
        (Pin, Active) = (Pin.Fill, false);
        Children =
        [
            new Image { Pin = Pin.Fill, Color = Color.Black.Fade(0.6f) }, // blocks touches to the UI behind
            panel = new Image
            {
                Sprite = Assets.Get<Sprite>("panel"), Size = new(900, 1150),
                Children =
                [
                    amount = new Label { FontSize = 90 },
                    Claim = new Button { Pin = Pin.Bottom, Position = new(0, 40), Size = new(460, 150), Clicked = Close },
                ],
            },
        ];
    }

    public Button Claim { get; }

    public void Open(int coins)
    {
        Active = true;
        amount.Write($"+{coins}<sprite name=\"Coin\">");
        motion.Kill(); // the close animation may still be running
        motion = Sequence.Of(this)
            .Append(panel.ScaleTo(1, 0.4f).From(0).Ease(Ease.OutBack))
            .Append(Claim.ScaleTo(1, 0.25f).From(0).Ease(Ease.OutBack.Overshoot(3)));
    }

    private void Close()
    {
        motion.Kill();
        motion = Sequence.Of(this).Append(panel.ScaleTo(0, 0.4f).Ease(Ease.InOutSine)).OnComplete(() => Active = false);
    }
}
