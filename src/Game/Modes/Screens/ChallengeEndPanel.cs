using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>What the win and the lose panel share: a headline and one button, faded in once the camera has shown the outcome.</summary>
public abstract class ChallengeEndPanel : Element
{
    private const float FadeDelay = 1.5f, FadeSeconds = 0.25f;

    private readonly Element _content = new() { Anchor = Anchor.Fill };
    private readonly Kit.Ribbon _headline;
    private Action? _clicked;

    protected ChallengeEndPanel(UIColor color, string headline, UIColor buttonColor, string buttonText)
    {
        Anchor = Anchor.Fill;
        Active = false;
        HitTest = HitTestMode.Block;
        Children =
        [
            _content,
            _headline = new Kit.Ribbon(color, headline, 104) { Position = new(0, 620), Size = new(940, 190) },
            Button = new Kit.Button(buttonColor, buttonText, 64) { Position = new(0, -590), Size = new(540, 160), OnClick = Leave, Children = [new Kit.Shine()] },
        ];
    }

    public Kit.Button Button { get; }

    public bool WaitsForClick => _clicked != null;

    /// <summary>Adds views behind the headline.</summary>
    protected void AddContent(params Element[] views) => _content.AddChildren(views);

    /// <param name="onClick">Runs for the first click only.</param>
    protected void Show(AudioTypes jingle, Action onClick)
    {
        Active = true;
        AudioManager.Instance.PlayAudio(jingle);
        FadeTo(1, FadeSeconds).From(0).Delay(FadeDelay);
        _headline.ScaleTo(1, 0.45f).From(0.3f).Delay(FadeDelay).Ease(Ease.OutBack);
        _clicked = onClick;
    }

    private void Leave()
    {
        var clicked = _clicked;
        _clicked = null;
        clicked?.Invoke();
    }
}
