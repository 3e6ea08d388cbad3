using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Champions.Screens;

/// <summary>Presents a champion on the whole screen, in front of a scrolling stripe in its rarity's colour.</summary>
public abstract class ChampionAnimationDialog : FullScreenDialog
{
    protected const float ScaleDuration = 0.4f, ElementOrderDelay = 0.2f, FooterY = -560;

    private const float ModelY = 110;

    private readonly Kit.Glow _glow = new(1300, 0.85f) { Position = new(0, ModelY) };
    private readonly Image _stripe = new() { Position = new(0, ModelY + 60), Size = new(1300, 190), LocalAngles = new(0, 0, 8), HitTest = HitTestMode.None };
    private readonly TextScrollingEffect _stripeText = new(140) { Anchor = Anchor.Fill, ScrollDuration = 6, Alpha = 0.9f, ClipsChildren = false };
    private readonly Kit.Ribbon _header = new(UIColor.Blue, "", 92) { Position = new(0, 720), Size = new(920, 166) };
    private Sequence _opening;

    protected ChampionAnimationDialog()
        : this(new Kit.Page(), new Kit.Button(UIColor.Blue, "CONTINUE", 52) { Position = new(0, -760), Size = new(440, 136) })
    {
    }

    private ChampionAnimationDialog(Kit.Page page, Button exitButton)
        : base(page, exitButton)
    {
        Warrior = new ChampionUIWarrior(Stage.Pedestals[0]);
        _stripe.Add(_stripeText);
        Children =
        [
            new Image { Anchor = Anchor.Fill, Color = Color.Clear }, page, new Kit.Rays(2200, 0.35f) { Position = new(0, ModelY) }, _glow, _stripe, Stage,
            new Kit.Sparkles(820, 760) { Position = new(0, ModelY) }, _header, RarityLabel, exitButton,
        ];
    }

    protected ChampionUIWarrior Warrior { get; }

    protected Kit.Stage Stage { get; } = new(900, 900) { Position = new(0, ModelY) };

    protected HeaderRarityLabel RarityLabel { get; } = new(44) { Position = new(0, -390) };

    public override void Exit()
    {
        _opening.Kill();
        base.Exit();
    }

    protected static Tween Pop(Element element)
    {
        element.LocalScale = Vector3.Zero;
        return element.ScaleTo(1, ScaleDuration).Ease(Ease.OutBack);
    }

    /// <summary>Opens the dialog and returns its opening sequence, for the subclass to add to.</summary>
    protected Sequence Present(Champion champion, bool useWeapon)
    {
        Init();
        var rarity = champion.Rarity;
        string piece = rarity.Name.ToUpperInvariant() + "·";
        _header.Show(rarity.UiColor, champion.Name.ToUpperInvariant());
        RarityLabel.SetView(rarity);
        _glow.Color = rarity.Color;
        _stripe.Color = rarity.ChampionProperties.StripeColor;
        _stripeText.Init(" " + string.Concat(Enumerable.Repeat(piece, 19 / piece.Length)), Color.White);
        Warrior.Show(champion, playEntrance: false, useWeapon);
        AudioManager.Instance.PlayAudio(AudioTypes.CardAnimation);
        _opening.Kill();
        return _opening = Sequence.Of(this)
            .Insert(ElementOrderDelay, Pop(_header))
            .Insert(2 * ElementOrderDelay, Pop(_stripe));
    }

    protected override void OnHideComplete()
    {
        _stripeText.Exit();
        Warrior.Show(null, playEntrance: false);
        base.OnHideComplete();
    }
}
