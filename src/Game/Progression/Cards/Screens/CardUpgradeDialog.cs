using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Upgrades a card if it can be, and shows what it gives now and after its next upgrade.</summary>
public sealed class CardUpgradeDialog : DialogBase
{
    public const string DamageTextColor = "#FF9A8A";

    private readonly Kit.Showcase _showcase = new(780, 540);
    private readonly CardView _cardView = new() { HitTest = HitTestMode.None };
    private readonly Element _cardHolder = new() { Position = new(0, 36) };
    private readonly Kit.Glow _flash = new(900, 0) { Color = Kit.Gold };
    private readonly HeaderRarityLabel _rarityTag = new(36);
    private readonly Kit.Text _gain = new(size: 64) { Position = new(0, -216), Size = new(700, 80) };
    private readonly Kit.Text _statLabel = new(size: 50);
    private readonly Kit.Text _damageLabel = new(size: 44);
    private CardData _card = null!;
    private bool _hasUpgraded;
    private Sequence _flip;

    public CardUpgradeDialog()
        : base("", UIColor.Blue, 860, 1160)
    {
        _showcase.Add(_cardHolder).AddChildren(_flash, _cardView);
        _showcase.Add(_gain);
        Window.Body.AddChildren(
            _showcase.At(0, 40, 780, 540),
            _rarityTag.CenterAt(390, 44),
            new Kit.Panel("row_dark") { Children = [_statLabel, _damageLabel.Inset(400, 14, 20, 20)] }.At(0, 600, 780, 180),
            UpgradeButton = new Kit.Button(UIColor.Green, "UPGRADE", 64) { OnClick = () => UpgradeCard(0) }.At(120, 812, 540, 166),
            NextCardButton = new Kit.Button(UIColor.Blue, "NEXT CARD", 64) { OnClick = ShowNextCard }.At(120, 812, 540, 166));
    }

    public Kit.Button UpgradeButton { get; }

    /// <summary>Takes the place of <see cref="UpgradeButton"/> after the last upgrade of a card, while others can be upgraded.</summary>
    public Kit.Button NextCardButton { get; }

    private static CardManager Cards => CardManager.Instance;

    public void Init(CardData card)
    {
        _flip.Complete();
        _card = card;
        _hasUpgraded = false;
        _gain.Text = "";
        Init();
        RefreshVisuals();
        UpgradeCard(FadeDuration); // the tap that led here asked for it
    }

    private static string Describe(string name, float value, float? next, bool isPercentage) =>
        $"{name}\n{BonusText.FormatUpgradeValue(value, isPercentage)}" +
        (next is { } upgraded ? BonusText.GetUpgradeValueString(BonusText.FormatUpgradeValue(upgraded, isPercentage)) : "");

    private void RefreshVisuals()
    {
        var rarity = _card.Rarity;
        var saved = Cards.SaveController.GetCardSave(_card.CardKey)!;
        int level = saved.Level;
        int maxLevel = Cards.GetRarityAttributes(_card).MaxLevel;
        bool canUpgrade = Cards.SaveController.IsCardUpgradeable(_card);
        _cardView.Init(_card);
        Window.Title.Text = _card.CardName.ToUpperInvariant();
        Window.ColorVariant = rarity.UiColor;
        _rarityTag.SetView(rarity);

        var (own, damage) = Cards.GetBonus(_card);
        var upgrade = CardGain.GetBonusOfUpgrade(_card);
        string gain = canUpgrade ? PowerGain.DescribeRise(CardGain.OfUpgrade(_card)) : "";
        bool showsNext = canUpgrade && gain.Length == 0; // beside the power, a bonus of some hundred percent would confuse
        _statLabel.Text = Describe(BonusText.GetStatString(_card.StatType), own, showsNext && level < maxLevel ? own + upgrade.Own : null, _card.IsPercentage);
        _damageLabel.Active = damage > 0 || (level == maxLevel && canUpgrade);
        _damageLabel.Text = Describe(
            BonusText.GetStatString(StatType.Damage).Color(DamageTextColor),
            damage,
            showsNext ? damage + upgrade.Damage : null,
            isPercentage: true);
        _statLabel.Inset(20, 14, _damageLabel.Active ? 400 : 20, 20);

        int missing = Cards.CardConfig.GetCardCountToLevelUp(level) - saved.CollectedCount;
        UpgradeButton.Interactable = canUpgrade;
        UpgradeButton.Caption = canUpgrade ? gain : $"Find {missing} more to";

        int others = canUpgrade || !_hasUpgraded ? 0 : Cards.UpgradeableCards.Count();
        UpgradeButton.Active = others == 0;
        NextCardButton.Active = others > 0;
        NextCardButton.Caption = others == 1 ? "1 more to upgrade" : $"{others} more to upgrade";
    }

    private void ShowNextCard()
    {
        var next = Cards.UpgradeableCards.First();
        Init(next);
        Cards.Inspected(next);
    }

    private void UpgradeCard(float delay)
    {
        float gain = CardGain.OfUpgrade(_card);
        if (Cards.TryToUpgrade(_card))
        {
            _hasUpgraded = true;
            _flip.Kill();
            _flip = Sequence.Of(this)
                .Interval(delay)
                .Callback(static () =>
                {
                    AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
                    Haptics.Tap();
                })
                .Append(_cardView.ScaleTo(new Vector3(0, 1.15f, 1), 0.1f))
                .Callback(() =>
                {
                    RefreshVisuals();
                    _gain.Text = PowerGain.DescribeRise(gain);
                    _gain.ScaleTo(1, 0.4f).From(Vector3.Zero).Ease(Ease.OutBack);
                })
                .Append(_cardView.ScaleTo(1, 0.3f).Ease(Ease.OutBack.Overshoot(3)))
                .Join(_flash.FadeTo(0, 0.5f).From(1));
        }
    }
}
