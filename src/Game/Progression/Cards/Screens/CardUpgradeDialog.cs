using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>One card, what it gives now and after an upgrade, and the upgrade button.</summary>
public sealed class CardUpgradeDialog : DialogBase
{
    public const string DamageTextColor = "#FF9A8A";

    private readonly Kit.Showcase _showcase = new(780, 540);
    private readonly CardView _cardView = new() { HitTest = HitTestMode.None };
    private readonly Element _cardHolder = new() { Position = new(0, -10), LocalScale = new(1.15f) };
    private readonly Kit.Glow _flash = new(900, 0) { Color = Kit.Gold };
    private readonly HeaderRarityLabel _rarityTag = new(36);
    private readonly Kit.Text _statLabel = new(size: 50);
    private readonly Kit.Text _damageLabel = new(size: 44);
    private CardData _card = null!;
    private Sequence _flip;

    public CardUpgradeDialog()
        : base("", UIColor.Blue, 860, 1160)
    {
        _showcase.Add(_cardHolder).AddChildren(_flash, _cardView);
        Window.Body.AddChildren(
            _showcase.At(0, 40, 780, 540),
            _rarityTag.CenterAt(390, 44),
            new Kit.Panel("row_dark") { Children = [_statLabel, _damageLabel.Inset(400, 14, 20, 20)] }.At(0, 600, 780, 180),
            UpgradeButton = new Kit.Button(UIColor.Green, "UPGRADE", 64) { OnClick = UpgradeCard }.At(120, 812, 540, 166));
    }

    public Kit.Button UpgradeButton { get; }

    private static CardManager Cards => CardManager.Instance;

    public void Init(CardData card)
    {
        _flip.Complete();
        _card = card;
        Init();
        RefreshVisuals();
    }

    private static string Describe(string name, float value, float? next, bool isPercentage) =>
        $"{name}\n {BonusText.FormatUpgradeValue(value, isPercentage)}" +
        (next is { } upgraded ? BonusText.GetUpgradeValueString(BonusText.FormatUpgradeValue(upgraded, isPercentage)) : "");

    private void RefreshVisuals()
    {
        var rarity = _card.Rarity;
        var attributes = Cards.GetRarityAttributes(_card);
        int level = Cards.SaveController.GetCardLevel(_card);
        int maxLevel = attributes.MaxLevel;
        bool canUpgrade = Cards.SaveController.IsCardUpgradeable(_card);
        _cardView.Init(_card);
        Window.Title.Text = _card.CardName.ToUpperInvariant();
        Window.ColorVariant = rarity.UiColor;
        _rarityTag.SetView(rarity);

        float? next = canUpgrade && level < maxLevel ? _card.GetValue(level + 1) : null;
        _statLabel.Text = Describe(BonusText.GetStatString(_card.StatType), _card.GetValue(Math.Min(level, maxLevel)), next, _card.IsPercentage);
        _damageLabel.Active = level > maxLevel || (level == maxLevel && canUpgrade);
        _damageLabel.Text = Describe(
            BonusText.GetStatString(StatType.Damage).Color(DamageTextColor),
            attributes.GetCarryOverDamage(level),
            canUpgrade ? attributes.GetCarryOverDamage(level + 1) : null,
            isPercentage: true);
        _statLabel.Inset(20, 14, _damageLabel.Active ? 400 : 20, 20);
        UpgradeButton.Interactable = canUpgrade;
    }

    private void UpgradeCard()
    {
        if (Cards.TryToUpgrade(_card))
        {
            AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
            _flip.Kill();
            _flip = Sequence.Of(this)
                .Append(_cardView.ScaleTo(new Vector3(0, 1.15f, 1), 0.1f))
                .Callback(RefreshVisuals)
                .Append(_cardView.ScaleTo(1, 0.3f).Ease(Ease.OutBack.Overshoot(3)))
                .Join(_flash.FadeTo(0, 0.5f).From(1));
        }
    }
}
