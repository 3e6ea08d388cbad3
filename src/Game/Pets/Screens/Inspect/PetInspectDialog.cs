/*
 * Init picks the pet, puts its model on the stage and fills everything through Refresh; unlocking
 * and levelling up run the same Refresh animated once the save controller accepts them. The egg
 * bar, lock text and buttons share one strip at the bottom, and the pet's status decides which of
 * them show. _pet is null until an Init finds a config, so nothing that reads it may run earlier.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>One pet with its stats and effects, and what its status allows: unlock, equip or level up.</summary>
public sealed class PetInspectDialog : InspectDialog
{
    private const float Width = 860, ButtonsY = 1246, ButtonHeight = 150;

    /// <summary>
    /// This is the order on screen. The constructor renames the view at index 1 to Cooldown, so
    /// FireRate must stay second.
    /// </summary>
    private static readonly StatType[] _baseStats = [StatType.Damage, StatType.FireRate, StatType.Range];

    private readonly PetToRawTextureRenderer _renderer = new(Width / 440);
    private readonly Kit.Text _levelText = new Kit.Text(size: 52) { Align = Anchor.Right }.At(Width - 330, 18, 300, 70);
    private readonly Kit.ProgressBar _eggProgress = new Kit.ProgressBar(UIColor.Purple).At(150, ButtonsY + 40, 560, 70);
    private readonly Kit.Text _lockedInfoText = new Kit.Paragraph(size: 46).At(0, ButtonsY, Width, ButtonHeight);
    private readonly List<StatView> _statViews = [];
    private readonly PetEquippedEffectsLabel _equippedEffects = new PetEquippedEffectsLabel().At(0, 806, Width, 170);
    private readonly PetOwnedEffectsLabel _ownedEffects = new PetOwnedEffectsLabel().At(0, 982, Width, 246);
    private readonly LevelUpEffect _levelUpEffect = new();
    private PetConfig _pet = null!;

    public PetInspectDialog()
        : base(Width + 80, 1570, new Kit.Showcase(Width, 500).At(0, 20, Width, 500))
    {
        RarityLabel.Position = new(26, -26);
        LevelUpButton = new Kit.CostButton(UIColor.Green, size: 50)
        {
            Confirmed = () => TryImprove(PetShortcuts.Save.TryLevelUpPet),
            Refused = _ => ShowMissing(),
        }.At(370, ButtonsY, 490, ButtonHeight);
        Showcase.AddChildren(new Kit.Stage(_renderer, Width, 440) { Position = new(0, 18) }, _levelUpEffect, RarityLabel, _levelText);
        Window.Body.AddChildren(_equippedEffects, _ownedEffects, _eggProgress, _lockedInfoText, UnlockButton, EquipButton, LevelUpButton);
        foreach (var (index, stat) in _baseStats.Index())
        {
            _statViews.Add(Window.Body.Add(new StatView().At(0, 534 + index * 90, Width, 84)));
            _statViews[index].Setup(stat, valueTextDelegate: WriteValue, isShortenedPostfix: true);
        }

        _statViews[1].OverrideStatNameText("Cooldown");
        UnlockButton.Clicked += () => TryImprove(PetShortcuts.Save.TryUnlockPet);
        EquipButton.Clicked += ToggleEquipped;
    }

    public Kit.Button UnlockButton { get; } = new Kit.Button(UIColor.Green, "UNLOCK", 66) { Children = { new Kit.Shine() } }.At(150, ButtonsY, 560, ButtonHeight);

    public Kit.Button EquipButton { get; } = new Kit.Button(UIColor.Blue, size: 56).At(0, ButtonsY, 350, ButtonHeight);

    public Kit.CostButton LevelUpButton { get; }

    private int Level => PetShortcuts.Save.GetPetLevel(_pet.PetType);

    public void Init(PetType petType)
    {
        // An unknown type returns before the base Init, so nothing is opened or redrawn and _pet
        // keeps its former value.
        if (!PetShortcuts.Config.TryGetPetConfig(petType, out var pet))
        {
            return;
        }

        _pet = pet;
        Init();
        ShowTitle(pet.Name, pet.Rarity);
        // The former pet is released first, since TryImprove later animates whatever stands on
        // Platforms[0].
        _renderer.ReleasePetObjects();
        _renderer.DisplayPet(petType);
        PetShortcuts.Tab.Panel.HeaderLabel.DisplayCurrency(pet.PetEggType);
        Refresh(isAnimated: false);
    }

    public override void Exit()
    {
        // A call while the dialog is closed has no currency to hide, and before the first Init it
        // would find _pet null.
        if (IsEnabled)
        {
            PetShortcuts.Tab.Panel.HeaderLabel.HideCurrency(_pet.PetEggType);
        }

        base.Exit();
    }

    /// <summary>
    /// The model is released only after the hiding is complete, so the stage isn't empty while the
    /// dialog closes.
    /// </summary>
    protected override void OnHideComplete()
    {
        _renderer.ReleasePetObjects();
        base.OnHideComplete();
    }

    /// <summary>
    /// Fire rate is shown as its inverse, the seconds of cooldown: a rate of 2.5 gives 1 / 2.5 =
    /// 0.4.
    /// </summary>
    private static void WriteValue(StatView view, Label text, StatType stat, float value) =>
        text.Text = stat == StatType.FireRate ? BalanceFormatter.Format(1 / value, 2, postFix: " s") : BalanceFormatter.FormatBonus(value);

    /// <summary>
    /// Fire rate is a whole amount, the base raised by a fraction: 2 with an increase of 0.5 gives
    /// 3. The other stats show their increase alone.
    /// </summary>
    private float GetStatDisplayAmount(StatType stat, int level) =>
        stat == StatType.FireRate ? _pet.BaseFireRate * (1 + _pet.GetFireRateIncrease(level)) : _pet.GetBaseStatIncrease(stat, level);

    private void Refresh(bool isAnimated)
    {
        _levelText.Text = $"Level {Level}";
        _statViews.ForEach(view => view.Show(GetStatDisplayAmount(view.StatType, Level), isAnimated));

        _equippedEffects.Show(_pet.GetActiveStatIncrease(Level), isAnimated);
        _ownedEffects.Show(_pet, Level, isAnimated);
        RefreshButtonsArea();
    }

    private void RefreshButtonsArea()
    {
        var status = PetShortcuts.Save.GetPetUnlockStatus(_pet.PetType);
        string? revealText = PetShortcuts.GetRevealText(_pet);
        // The bar and the text occupy the same place, so the bar waits until there is no reveal
        // text.
        _eggProgress.Active = status == PetUnlockStatus.Locked && revealText == null;
        _eggProgress.ShowEggs(_pet);
        _lockedInfoText.Text = revealText ?? "";
        UnlockButton.Active = status == PetUnlockStatus.Unlockable;
        EquipButton.Active = LevelUpButton.Active = status == PetUnlockStatus.Unlocked;
        (EquipButton.Text, EquipButton.ColorVariant) = PetShortcuts.Slots.IsPetEquipped(_pet.PetType) ? ("UNEQUIP", UIColor.Blue) : ("EQUIP", UIColor.Green);

        bool isMaxLevel = PetShortcuts.Save.IsPetMaxLevel(_pet.PetType);
        var (eggs, food) = PetShortcuts.Config.GetPetLevelUpCostAtLevel(_pet.RarityQuality, Level);
        LevelUpButton.Caption = isMaxLevel ? "" : "UPGRADE";
        // At the maximum level the cost read above is ignored and the button shows a text in place
        // of a price.
        if (isMaxLevel)
        {
            LevelUpButton.ShowUnavailable("MAX LEVEL");
        }
        else
        {
            LevelUpButton.SetCost((_pet.PetEggType, eggs), (CurrencyType.PetFood, food));
        }
    }

    /// <summary>
    /// The rule both tests and carries out the change. On true the save already holds the new
    /// state, so Refresh can read it; on false nothing on screen changes.
    /// </summary>
    private void TryImprove(Func<PetType, bool> rule)
    {
        if (rule(_pet.PetType))
        {
            Refresh(isAnimated: true);
            _levelUpEffect.Play();
            _renderer.Platforms[0].Play("attack");
        }
    }

    private void ToggleEquipped()
    {
        // Exit leaves _pet in place, so the type is still known when the tab toggles it after the
        // dialog has closed.
        Exit();
        PetShortcuts.Tab.TogglePetEquipped(_pet.PetType);
    }

    private void ShowMissing()
    {
        // The out values say how much of each currency is lacking; with 5 eggs and 0 food, only
        // the egg icon is named.
        PetShortcuts.Save.IsPetLevelUpAffordable(_pet.PetType, out float eggs, out float food);
        (CurrencyType Currency, float Amount)[] missing = [(_pet.PetEggType, eggs), (CurrencyType.PetFood, food)];
        PetShortcuts.ShowNeedMore(LevelUpButton, missing.Where(static part => part.Amount > 0).Select(static part => part.Currency));
    }
}
