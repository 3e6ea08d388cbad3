using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Progression.Screens;

/// <summary>Opens a pack, on a tap or by itself, and reveals the cards that were just drawn.</summary>
public sealed class CardCollectDialog : CardRevealDialog<CardView>
{
    private const float AutoOpenSeconds = 2;

    private readonly CardPackUIView _pack = new() { Position = new(0, CenterY) };
    private List<CardData> _cards = [];
    private Sequence _autoOpen;

    public CardCollectDialog()
        : base("CONTINUE") => Add(_pack);

    public bool IsPackOpen { get; private set; }

    public void Init(List<CardData> cards)
    {
        _cards = cards;
        IsPackOpen = false;
        Init();
        _pack.Arrive(AutoOpenSeconds);
        _autoOpen.Kill();
        _autoOpen = Sequence.Of(this).Interval(AutoOpenSeconds).Callback(PlayCardPackSequence);
        AudioManager.Instance.PlayAudio(AudioTypes.CardAnimation);
    }

    public override void Exit()
    {
        _autoOpen.Kill();
        base.Exit();
    }

    protected override void OnRaycasterClick()
    {
        if (IsPackOpen)
        {
            base.OnRaycasterClick();
        }
        else
        {
            _autoOpen.Kill();
            PlayCardPackSequence();
        }
    }

    /// <summary>All cards fly out of the pack at once.</summary>
    protected override float Show(Sequence reveal, CardView card, Rarity rarity, float time)
    {
        float scale = card.LocalScale.X;
        reveal.Insert(0.1f, card.ScaleTo(scale, 0.2f).From(scale * 1.5f)).Insert(0.2f, card.SlideTo(card.Position, 0.2f).From(Vector2.Zero));
        return 0.2f;
    }

    private static string Describe(CardData card)
    {
        string stat = BonusText.GetStatString(card.StatType);
        bool isMaxedOut = CardManager.Instance.SaveController.GetCardLevel(card) >= CardManager.Instance.GetRarityAttributes(card).MaxLevel;
        return isMaxedOut ? $"{stat}\n{BonusText.GetStatString(StatType.Damage).Color(CardUpgradeDialog.DamageTextColor)}" : stat;
    }

    private void PlayCardPackSequence()
    {
        IsPackOpen = true;
        _pack.SliceCardPack();
        AudioManager.Instance.PlayAudio(AudioTypes.CardPurchase);
        Reveal(_cards.Count, Fill, _cards is [var card] ? Describe(card) : "", closesWhenSkipped: true);
    }

    private Rarity Fill(CardView view, int index)
    {
        view.InitCollected(_cards[index], showsProgress: _cards.Count == 1);
        return _cards[index].Rarity;
    }
}
