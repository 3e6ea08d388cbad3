using Engine;
using Game.Core;
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>An owned champion, with the buttons to equip it and to level it up.</summary>
public sealed class ChampionInspectDialog : ChampionDetailsDialog
{
    private readonly Kit.Text _levelText = new(size: 54) { Anchor = Anchor.BottomLeft, Position = new(32, 28), Size = new(240, 70), Align = Anchor.Left, Color = Kit.Gold };
    private readonly LevelUpEffect _levelUpEffect = new();

    public ChampionInspectDialog()
    {
        Showcase.AddChildren(_levelText, _levelUpEffect);
        EquipButton = Window.Body.Add(new Kit.Button(UIColor.Blue, size: 56) { OnClick = OnEquipButtonClicked }.At(0, FooterTop, 370, ButtonHeight));
        LevelUpButton = Window.Body.Add(new Kit.CostButton(UIColor.Green, "UPGRADE", 50) { Confirmed = LevelUp, Refused = OfferTokens }.At(390, FooterTop, 490, ButtonHeight));
        Window.BodyHeight = FooterTop + ButtonHeight;
    }

    public Kit.Button EquipButton { get; }

    public Kit.CostButton LevelUpButton { get; }

    protected override void RefreshFooter()
    {
        var type = Champion.ChampionType;
        bool isMaxLevel = Save.IsChampionMaxLevel(type);
        _levelText.Text = $"Level {Level}";
        (EquipButton.Text, EquipButton.ColorVariant) = Save.IsChampionActive(type) ? ("UNEQUIP", UIColor.Blue) : ("EQUIP", UIColor.Green);
        LevelUpButton.Caption = isMaxLevel ? "" : "UPGRADE";
        ShowHeaderCurrency(Champion.ShardType);
        if (isMaxLevel)
        {
            LevelUpButton.ShowUnavailable("MAX LEVEL");
            return;
        }

        var price = Champion.GetLevelUpPrice(Level + 1);
        LevelUpButton.SetCost([.. price]);
        LevelUpButton.Interactable = Champion.ShardType.CanPay(price[0].Amount); // missing tokens can be bought, missing shards can't
    }

    private void OfferTokens(CurrencyType token) =>
        ShopPanel.OpenDiamondExchangeDialog(token, Champion.GetLevelUpPrice(Level + 1)[1].Amount - token.Balance());

    private void OnEquipButtonClicked()
    {
        Exit();
        Tab?.ToggleChampionActive(Champion.ChampionType);
    }

    private void LevelUp()
    {
        if (!Save.TryLevelUpChampion(Champion.ChampionType))
        {
            return;
        }

        ShowLevel(isAnimated: true);
        SkillViews.ElementAtOrDefault(Config.SkillsUnlockLevels.IndexOf(Level))?.PlayUnlockAnimation();
        Warrior.PlayVictory();
        _levelUpEffect.Play();
        _levelText.ScaleTo(1, 0.4f).From(1.6f).Ease(Ease.OutBack);
    }
}
