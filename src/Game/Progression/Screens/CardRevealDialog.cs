using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Base class of the full-screen reveals of cards and abilities.</summary>
public abstract class CardRevealDialog<TCard> : FullScreenDialog
    where TCard : CollectionCard, new()
{
    protected const float CenterY = 110;

    private const float SingleScale = 1.9f, GridScale = 0.92f;

    /// <summary>A grid needs the height that a single card leaves to its description.</summary>
    private const float ButtonY = -750, GridButtonY = -850, GridY = 50;

    private readonly List<(TCard Card, Kit.Glow Glow)> _slots = [];
    private readonly Element _table = new() { HitTest = HitTestMode.None };
    private readonly Kit.Text _description = new(size: 62) { Position = new(0, -460), Size = new(1000, 260) };
    private readonly Kit.Glow _halo = new(1500, 0.7f) { Position = new(0, CenterY) };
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
            _halo, new Kit.Sparkles(1040, 1400) { Position = new(0, CenterY) }, _table, _confetti, _description, continueButton,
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
        _reveal = Sequence.Of(this);
        _table.Position = new(0, count > 1 ? GridY : CenterY);
        _continueButton.Position = new(0, count > 1 ? GridButtonY : ButtonY);
        float time = 0;
        Rarity? best = null;
        for (int i = 0; i < count; i++)
        {
            var (card, glow) = i < _slots.Count ? _slots[i] : AddSlot();
            var rarity = fill(card, i);
            best = rarity.Quality > (best?.Quality ?? RarityQuality.Unidentified) ? rarity : best;
            card.Active = glow.Active = true;
            card.Position = glow.Position = GetCardPosition(i, count);
            card.LocalScale = glow.LocalScale = new(count == 1 ? SingleScale : GridScale);
            glow.Color = rarity.Color;
            time = Show(_reveal, card, rarity, time);
            _reveal.Insert(time, glow.FadeTo(1, 0.2f).From(0));
        }

        _description.Text = description;
        _reveal.Append(_description.FadeTo(1, 0.2f).OnComplete(() => Celebrate(best!, isSingle: count == 1)))
            .Join(_continueButton.ScaleTo(1, 0.3f).Ease(Ease.OutBack.Overshoot(3)));
    }

    /// <summary>Lets a card appear in its place. The cards fade in one after the other; a rarer one takes longer.</summary>
    /// <param name="time">When the card before it appeared.</param>
    /// <returns>When this one does.</returns>
    protected virtual float Show(Sequence reveal, TCard card, Rarity rarity, float time)
    {
        time += rarity.AbilityProperties.UnlockAnimationDelay;
        reveal.Insert(time, card.FadeTo(1, 1).From(0));
        return time;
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

        return new Vector2((index - (rows[row] - 1) / 2f) * (Kit.Card.Width + 20), ((rows.Length - 1) / 2f - row) * (Kit.Card.Height + 48)) * GridScale;
    }

    private void Celebrate(Rarity rarity, bool isSingle)
    {
        _halo.Color = rarity.Color;
        AudioManager.Instance.PlayAudio(rarity.Quality >= RarityQuality.Rare ? AudioTypes.CardUpgrade : AudioTypes.DiamondCollect);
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
}
