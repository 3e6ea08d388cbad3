/*
 * Reflects the state of one slot and decides what a tap on it does. RefreshView chooses shine,
 * icon and hand from the slots and the tab's state. A tap on an unlocked slot goes to the tab, on
 * the locked premium slot to the monthly card, and on another locked slot to a wobble and a hint.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The tap area over one platform; shows whether its slot is locked, empty or taken.</summary>
public sealed class PetSlotButton : Kit.Pressable
{
    private readonly PetsTab _tab;
    private readonly int _slotIndex;
    private readonly Kit.Sparkles _shine = new(280, 110) { Position = new(0, -70) };
    private readonly Kit.Icon _icon = new("plus", 120) { Position = new(0, 14) };
    private readonly Kit.Icon _hand = new("hand", 130) { Position = new(70, -10), Components = [new ScaleUpAndDown { ScaleMultiplier = 1.2f }] };
    private Tween _selectedTween, _lockTween;

    public PetSlotButton(PetsTab tab, int slotIndex)
    {
        _tab = tab;
        _slotIndex = slotIndex;
        Size = new(280, 330);
        Color = Color.Clear;
        Clicked += OnButtonClick;
        Children = [_shine, _icon, _hand];
    }

    private bool IsPremiumSlot => _slotIndex == PetShortcuts.Config.PremiumSlotIndex;

    public void RefreshView()
    {
        bool isOpen = PetShortcuts.Slots.IsSlotUnlocked(_slotIndex);
        _shine.Active = PetShortcuts.Slots.TryGetPetTypeFromSlot(_slotIndex, out _);
        _icon.Active = !_shine.Active;
        // Being open is tested first, so the premium slot also shows a plus once it is unlocked.
        _icon.SetSprite(Assets.Get<Sprite>(isOpen ? "plus" : IsPremiumSlot ? "pet_card" : "lock"));
        _hand.Active = _shine.Active && _tab.PetsTabState == PetsTabState.ClickSlotToSwapPets;

        // The rocking is rebuilt at each refresh, so the icon is first stopped and set upright; a
        // slot that is no longer the target stays that way.
        _selectedTween.Kill();
        _icon.LocalAngles = Vector3.Zero;
        if (_tab.AssignTargetSlotIndex == _slotIndex)
        {
            _selectedTween = Tween.To(_icon, static _ => 6f, SetAngle, -6f, 0.2f).Ease(Ease.InOutSine).Loop(-1, LoopMode.Yoyo);
        }
    }

    private static void SetAngle(Kit.Icon icon, float angle) => icon.LocalAngles = new(0, 0, angle);

    private void OnButtonClick()
    {
        if (PetShortcuts.Slots.IsSlotUnlocked(_slotIndex))
        {
            _tab.PetSlotClicked(_slotIndex);
        }
        else if (IsPremiumSlot)
        {
            _tab.OpenPetMonthlyCardDialog();
        }
        else
        {
            // Tapping again restarts the wobble at 15 degrees instead of running two tweens on one
            // angle.
            _lockTween.Kill();
            _lockTween = Tween.To(_icon, static _ => 15f, SetAngle, 0f, 0.4f).Ease(Ease.OutElastic);
            // A slot without an unlock level wobbles but gives no message.
            if (PetShortcuts.Config.TryGetSlotUnlockSummonLevel(_slotIndex, out int level))
            {
                PetShortcuts.Notify($"Unlock at summon level {level}", this, -70);
            }
        }
    }
}
