/*
 * Draws one pet of the inventory from the save and reports clicks to the tab. Refresh works out
 * the text, bar, colours and pulse anew, so it has to run after a change of the save, the slots or
 * the tab's state. The endless pulse and the short bump share _pulser and _scaleTween, and
 * _isPulsing keeps the bump from replacing the pulse.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>A pet's card: its level, or how far it is from being revealed or unlocked.</summary>
public sealed class PetInventoryView : Element
{
    public static readonly Vector2 CardSize = new(249, 292);

    private readonly PetsTab _tab;
    private readonly Kit.Card _card = new(CardSize.X, CardSize.Y);
    private readonly Element _pulser = new() { Anchor = Anchor.Fill };
    private readonly Kit.Text _unlockConditionText = new Kit.Text(size: 24) { WordWrap = true }.At(14, CardSize.Y - 74, CardSize.X - 28, 60);
    private Sequence _entrance;
    private Tween _scaleTween;
    private bool _isPulsing;

    public PetInventoryView(PetConfig pet, PetsTab tab)
    {
        (PetConfig, _tab) = (pet, tab);
        // Add returns the child, so these are nested: the text is in the card and the card in the
        // pulser. The entrance can thus animate the card while the pulser scales around it.
        Add(_pulser).Add(_card).Add(_unlockConditionText);
        _card.Clicked += () => tab.PetViewClicked(pet.PetType);
    }

    public PetConfig PetConfig { get; }

    public Button Button => _card;

    public bool IsUnlockable => PetShortcuts.Save.GetPetUnlockStatus(PetConfig.PetType) == PetUnlockStatus.Unlockable;

    public void Refresh()
    {
        var save = PetShortcuts.Save;
        var pet = PetConfig;
        bool isUnlocked = PetShortcuts.IsUnlocked(PetConfig);
        _unlockConditionText.Text = PetShortcuts.GetRevealText(pet) ?? "";
        _card.Show(pet.Rarity.UiColor, pet.Sprite, pet.Name, level: isUnlocked ? save.GetPetLevel(pet.PetType) : 0);
        _card.Sprite = pet.Rarity.PetProperties.InventoryViewBackground;
        // The egg bar is filled only when there is no reveal text, which otherwise has the foot of
        // the card.
        if (_unlockConditionText.Text == "")
        {
            var (color, text, fill) = PetShortcuts.GetEggProgress(pet);
            _card.ShowBar(color, IsUnlockable ? "UNLOCK" : text, fill);
        }

        _card.Color = isUnlocked || IsUnlockable ? Color.White : new(0.5f, 0.5f, 0.58f, 1);
        _card.IsEquipped = PetShortcuts.Slots.IsPetEquipped(pet.PetType);
        _card.CanUpgrade = IsUnlockable || save.CanLevelUp(pet.PetType);
        // While the player picks a pet for a slot, the unlocked ones pulse as possible choices.
        SetPulsing(IsUnlockable || (isUnlocked && _tab.PetsTabState == PetsTabState.ClickPetToAssignToSlot));
    }

    public void PlayEnableAnimation(int index)
    {
        _entrance.Kill();
        _entrance = CardEntrance.Play(_card, index);
    }

    /// <summary>
    /// Two yoyo loops go up to 1.1 and back, so the bump ends at the scale it began with.
    /// </summary>
    public void PlayScaleUpTween()
    {
        if (!_isPulsing)
        {
            KillScaleTween();
            _scaleTween = _pulser.ScaleTo(1.1f, 0.3f).Loop(2, LoopMode.Yoyo);
        }
    }

    private void SetPulsing(bool isPulsing)
    {
        // Only a change restarts the tween, so repeated refreshes do not make the pulse jump.
        if (isPulsing != _isPulsing)
        {
            KillScaleTween();
            _isPulsing = isPulsing;
            _scaleTween = isPulsing ? _pulser.ScaleTo(1.05f, 0.4f).Ease(Ease.InOutCubic).Loop(-1, LoopMode.Yoyo) : default;
        }
    }

    private void KillScaleTween()
    {
        _scaleTween.Kill();
        // Otherwise a tween cut short would leave its scale as the start of the next one.
        _pulser.LocalScale = Vector3.One;
    }
}
