using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>A build slot: closed, empty, or holding a stat that can be locked against rerolls.</summary>
public sealed class PetBuildView : Kit.Panel
{
    private readonly int _slotIndex;
    private readonly HeaderRarityLabel _rarityLabel = new(28) { Anchor = Anchor.Left.WithCenterPivot(), Position = new(122, 3) };
    private readonly Kit.Text _statText = new Kit.Text(size: 38) { Align = Anchor.Left }.Inset(236, 0, 124, 6);
    private readonly Kit.Icon _closedIcon = new Kit.Icon("lock", 76).CenterAt(122, 66);
    private readonly SweepingShine _shine = new();
    private Tween _textTween;

    public PetBuildView(int slotIndex, Action<int> onLockClicked)
        : base("row_dark")
    {
        _slotIndex = slotIndex;
        LockButton.Clicked += () => onLockClicked(slotIndex);
        Children = [_shine, _rarityLabel, _statText, _closedIcon, LockButton];
    }

    public Kit.IconButton LockButton { get; } = new("lock", 88) { Anchor = Anchor.Right.WithCenterPivot(), Position = new(-70, 3) };

    public static string GetStatText(StatModification stat) => stat.StatType == StatType.PetFireRateMultiplier
        ? StatsDisplayConfig.Current.GetStatText(stat.StatType, stat.Value, StatDisplayType.ValueOnly) + " Pet cooldown decrease"
        : StatsDisplayConfig.Current.GetStatText(stat.StatType, stat.Value, StatDisplayType.TextOnly);

    public void RefreshView(bool playAnimation)
    {
        var build = PetShortcuts.Build;
        _textTween.Kill();
        _closedIcon.Active = !build.IsBuildSlotUnlocked(_slotIndex);
        if (build.TryGetPetBuildPersistentData(_slotIndex, out var slot) && RarityVisualsConfig.Current.TryGetRarity(slot.RarityQuality, out var rarity))
        {
            ShowStat(slot, rarity, playAnimation && !slot.IsRerollLocked);
        }
        else
        {
            Sprite = Assets.Get<Sprite>("slot");
            _rarityLabel.Active = LockButton.Active = false;
            Alpha = _closedIcon.Active ? 0.6f : 1;
            _statText.Text = _closedIcon.Active ? $"Slot unlocks at build level {build.GetBuildSlotUnlockBuildLevel(_slotIndex)}." : "";
        }
    }

    private void ShowStat(PetBuildPersistentData slot, Rarity rarity, bool isNew)
    {
        Sprite = Assets.Get<Sprite>(slot.IsRerollLocked ? "row_gold" : "row_dark");
        _rarityLabel.Active = LockButton.Active = true;
        Alpha = 1;
        LockButton.Sprite = Assets.Get<Sprite>(slot.IsRerollLocked ? "lock" : "unlock");
        LockButton.Alpha = slot.IsRerollLocked ? 1 : 0.6f;
        _rarityLabel.SetView(rarity);
        if (isNew)
        {
            _textTween = _statText.TypeTo(GetStatText(slot.StatModification), 0.4f, scramble: true);
            _rarityLabel.ScaleTo(1, 0.528f).From(new Vector3(0.8f)).Ease(Ease.OutBack);
            _shine.Play(0.8f, rarity.Color);
        }
        else
        {
            _statText.Text = GetStatText(slot.StatModification);
        }
    }
}
