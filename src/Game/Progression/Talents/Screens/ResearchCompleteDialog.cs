/*
 * Presents a talent and its new level over a backdrop that drops in, until the player taps. Open
 * it with Init(Talent), which fills in the content and then calls the inherited Init; calling that
 * one alone would show the previous talent. PlayFadeIn and PlayFadeOut supply the animations for
 * opening and closing.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Celebrates a completed research. A tap anywhere closes it.</summary>
public sealed class ResearchCompleteDialog : DialogBase
{
    /// <summary>The backdrop falls in from here. It reaches 1000 beyond the screen's edges.</summary>
    private const float BackdropStartY = 3000;

    private readonly Element _panel;
    private readonly Kit.Spotlight _backdrop;
    private readonly TalentView _talentView = new(340) { Position = new(0, 140) };
    private readonly Kit.Text _descriptionLabel = new(size: 58) { Position = new(0, -220), Size = new(1000, 80) };

    /// <summary>
    /// The panel ignores hits, so taps reach the transparent button behind it, which covers the
    /// whole screen.
    /// </summary>
    public ResearchCompleteDialog()
        : this(new Element { Anchor = Anchor.Fill, HitTest = HitTestMode.None }, new Button { Anchor = Anchor.Fill, Size = new(Kit.Overhang), Color = Color.Clear })
    {
    }

    /// <summary>
    /// Takes both elements as parameters because the base constructor and the child list need the
    /// same instances. The button is passed twice, as the background and as what closes the dialog.
    /// </summary>
    private ResearchCompleteDialog(Element panel, Button background)
        : base(panel, background, background)
    {
        _panel = panel;
        ForceShow = true;
        Children = [_backdrop = new Kit.Spotlight(Kit.Spotlight.Violet, _talentView.Position.Y), background, panel];
        panel.AddChildren(
            new Kit.Glow(900, 0.7f) { Position = _talentView.Position, Color = Kit.Gold },
            _talentView,
            new Kit.Sparkles(640, 600) { Position = _talentView.Position },
            _descriptionLabel,
            new Kit.TapToContinue { Position = new(0, 330) });
    }

    public void Init(Talent talent)
    {
        // The level is read here, so the talent must already have been raised.
        _talentView.Init(talent);
        _descriptionLabel.Text = $"{talent.Config.TalentName} increased to {$"level {talent.Level}".Color("#F1B614")}";
        AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
        Init();
    }

    protected override Sequence PlayFadeIn()
    {
        // A previous fade-out leaves the alpha at 0, and an interrupted pulse could leave the
        // panel enlarged. The pulse starts from the current scale and returns to it, so both are
        // reset before the dialog is shown again.
        Alpha = 1;
        _panel.LocalScale = Vector3.One;
        return Sequence.Of(this)
            .Append(_panel.ScaleTo(1.05f, FadeDuration / 2).Ease(Ease.OutQuart).Loop(2, LoopMode.Yoyo))
            .Join(_backdrop.SlideTo(Vector2.Zero, 0.5f).From(new Vector2(0, BackdropStartY)).Ease(Ease.OutQuint))
            .Join(_talentView.ScaleTo(1, 0.5f).From(Vector3.Zero).Ease(Ease.OutBack.Overshoot(2.5f)));
    }

    /// <summary>
    /// The interval prolongs the sequence after the dialog has turned invisible, to cover the
    /// second tap of a double tap.
    /// </summary>
    protected override Sequence PlayFadeOut() => Sequence.Of(this).Append(FadeTo(0, FadeDuration / 4).Ease(Ease.Linear))
        .Interval(DoubleClickSeconds); // the start button lies underneath
}
