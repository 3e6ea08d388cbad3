using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>
/// Base class of the full-screen reveals of cards and abilities. The cards are dealt face down and turn over one after the other.
/// </summary>
public abstract class CardRevealDialog<TCard> : FullScreenDialog
    where TCard : FlipCard, new()
{
    protected const float CenterY = 110;

    private const float DealSeconds = 0.3f, FlipSeconds = 0.09f, SingleScale = 1.9f, GridScale = 0.92f;

    /// <summary>A grid needs the height that a single card leaves to its description.</summary>
    private const float ButtonY = -750, GridButtonY = -850, GridY = 50;

    private readonly List<(TCard Card, Kit.Glow Glow)> _slots = [];
    private readonly Element _table = new() { HitTest = HitTestMode.None };
    private readonly Kit.Text _description = new(size: 62) { Position = new(0, -460), Size = new(1000, 260) };
    private readonly Kit.Glow _halo = new(1500, 0.7f) { Position = new(0, CenterY) };
    private readonly Kit.Glow _flash = new(2600, 0) { Position = new(0, CenterY) };
    private readonly Kit.Confetti _confetti = new();
    private readonly Kit.Button _continueButton;
    private Sequence _reveal;
    private bool _closesWhenSkipped;

    protected CardRevealDialog(string buttonText)
        : this(new Kit.Page(), new Kit.Button(UIColor.Green, buttonText, 60) { Size = new(500, 150) })
    {
    }

    private CardRevealDialog(Kit.Page page, Kit.Button continueButton)
        : base(page, continueButton)
    {
        _continueButton = continueButton;
        Children =
        [
            page,
            new Kit.Spotlight(Kit.Spotlight.Blue, CenterY),
            new Button { Anchor = Anchor.Fill, Color = Color.Clear, OnClick = OnRaycasterClick },
            _halo, new Kit.Sparkles(1040, 1400) { Position = new(0, CenterY) }, _table, _flash, _confetti, _description, continueButton,
        ];
    }

    /// <summary>Fills in a card. It is called for every card when the reveal starts.</summary>
    protected delegate Rarity CardFiller(TCard card, int index);

    /// <summary>Opens the dialog with an empty table.</summary>
    public override void Init()
    {
        _reveal.Kill();
        _slots.ForEach(static slot => slot.Card.Active = slot.Glow.Active = false);
        _description.Alpha = 0;
        _flash.Alpha = 0;
        _halo.Color = Color.White;
        _continueButton.LocalScale = Vector3.Zero;
        base.Init();
    }

    protected virtual void OnRaycasterClick()
    {
        bool isSkipped = !_reveal.IsDone;
        _reveal.Complete(withCallbacks: true);
        if (!isSkipped || _closesWhenSkipped)
        {
            Exit();
        }
    }

    /// <param name="closesWhenSkipped">True if a tap during the animation also closes the dialog; otherwise that takes another tap.</param>
    protected void Reveal(int count, CardFiller fill, string description, bool closesWhenSkipped)
    {
        _closesWhenSkipped = closesWhenSkipped;
        _reveal = Sequence.Of(this).Insert(0.1f, _flash.FadeTo(0.9f, 0.08f)).Insert(0.18f, _flash.FadeTo(0, 0.45f));
        float time = DealSeconds + 0.15f + count * 0.03f;
        Rarity? best = null;
        _table.Position = new(0, count > 1 ? GridY : CenterY);
        _continueButton.Position = new(0, count > 1 ? GridButtonY : ButtonY);
        for (int i = 0; i < count; i++)
        {
            var (card, glow) = i < _slots.Count ? _slots[i] : AddSlot();
            var rarity = fill(card, i);
            best = rarity.Quality > (best?.Quality ?? RarityQuality.Unidentified) ? rarity : best;
            time += FlipSeconds + rarity.CardProperties.UnlockAnimationDelay;
            Deal(card, glow, i, count);
            Flip(card, glow, rarity, count == 1 ? SingleScale : GridScale, time);
        }

        _description.Text = description;
        _reveal.Insert(time + FlipSeconds, _description.FadeTo(1, 0.2f).OnComplete(() => Celebrate(best!, isSingle: count == 1)))
            .Append(_continueButton.ScaleTo(1, 0.3f).Ease(Ease.OutBack.Overshoot(3)));
    }

    /// <summary>Rows of two, three, three and two for a bundle; other counts fill rows of three.</summary>
    private static Vector2 GetCardPosition(int index, int count)
    {
        int[] rows = count == CardManager.BundleCardAmount ? [2, 3, 3, 2] : [.. Enumerable.Range(0, count).Chunk(3).Select(static row => row.Length)];
        int row = 0;
        for (; index >= rows[row]; row++)
        {
            index -= rows[row];
        }

        return new Vector2((index - (rows[row] - 1) / 2f) * (Kit.Card.Width + 20), ((rows.Length - 1) / 2f - row) * (Kit.Card.Height + 26)) * GridScale;
    }

    private void Celebrate(Rarity rarity, bool isSingle)
    {
        _halo.Color = rarity.Color;
        if (isSingle)
        {
            _confetti.Burst(CenterY);
        }
    }

    private (TCard, Kit.Glow) AddSlot()
    {
        _slots.Add((_table.Add(new TCard()), _table.Add(new Kit.Glow(720))));
        _slots[^1].Glow.SiblingIndex = 0;
        return _slots[^1];
    }

    private void Deal(TCard card, Kit.Glow glow, int index, int count)
    {
        card.Active = card.IsFaceDown = glow.Active = true;
        card.Position = Vector2.Zero;
        card.LocalScale = Vector3.Zero;
        glow.Position = GetCardPosition(index, count);
        glow.Alpha = 0;
        _reveal.Insert(0.15f + index * 0.03f, card.SlideTo(glow.Position, DealSeconds).Ease(Ease.OutCubic))
            .Join(card.ScaleTo(count == 1 ? SingleScale : GridScale, DealSeconds).Ease(Ease.OutBack));
    }

    private void Flip(TCard card, Kit.Glow glow, Rarity rarity, float scale, float time)
    {
        glow.Color = rarity.Color;
        glow.LocalScale = new(scale);
        _reveal.Insert(time, card.ScaleTo(new Vector3(0, scale * 1.15f, 1), FlipSeconds).Ease(Ease.InQuad).OnComplete(() => TurnOver(card, rarity)))
            .Insert(time + FlipSeconds, card.ScaleTo(scale, FlipSeconds * 2).Ease(Ease.OutBack.Overshoot(2.5f)))
            .Join(glow.FadeTo(1, 0.2f));
    }

    private static void TurnOver(TCard card, Rarity rarity)
    {
        card.IsFaceDown = false;
        AudioManager.Instance.PlayAudio(rarity.Quality >= RarityQuality.Rare ? AudioTypes.CardUpgrade : AudioTypes.DiamondCollect);
        FeedbackManager.Instance.GenerateHaptic(rarity.CardProperties.HapticType, isAvailableInAndroid: false);
    }
}
