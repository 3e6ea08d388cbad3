/*
 * A card belongs to one fixed level and compares it with the level in force to choose its state.
 * Show sets that state at once; PlayUnlockAnimation comes after it, on the card that has just come
 * into force, and lets the lock give way to the tick.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>One step of the owned effect: still locked, in force, or replaced by a later one.</summary>
public sealed class PetOwnedEffectInfoView : Kit.Panel
{
    private readonly Kit.Text _headerText = new Kit.Text(size: 30).At(54, 14, 214, 48);
    private readonly Kit.Text _descriptionText = new Kit.Text(size: 32) { WordWrap = true }.Inset(12, 64, 12, 20);
    private readonly Kit.Icon _lockIcon = new Kit.Icon("lock", 44).CenterAt(34, 38);
    private readonly Kit.Icon _tickIcon = new Kit.Icon("tick", 46).CenterAt(36, 38);
    private Sequence _unlockSequence;

    public PetOwnedEffectInfoView(int level)
        : base("slot")
    {
        Level = level;
        Children = [_headerText, _descriptionText, _lockIcon, _tickIcon];
    }

    public int Level { get; }

    /// <param name="reachedLevel">The level of the step in force.</param>
    public void Show(List<StatModification> stats, int reachedLevel)
    {
        // Killed before the resets, or a running animation would go on writing over them.
        _unlockSequence.Kill();
        // With level 5 in force, the card for 10 shows the lock, the one for 5 the tick, and the
        // one for 1 neither. The sprite and the header below read these flags.
        _lockIcon.Active = Level > reachedLevel;
        _tickIcon.Active = Level == reachedLevel;
        _lockIcon.LocalScale = Vector3.One;
        _tickIcon.LocalScale = Vector3.One;
        _lockIcon.LocalAngles = Vector3.Zero;
        _lockIcon.Alpha = 1;
        Sprite = _lockIcon.Active ? Assets.Get<Sprite>("row_dark") : Kit.ColoredSprite("frame", _tickIcon.Active ? UIColor.Green : UIColor.Grey);
        _headerText.Text = _lockIcon.Active ? $"Unlock at level {Level}" : $"Level {Level}";
        _descriptionText.Text = PetShortcuts.Describe(stats).Replace(" Global ", "\nGlobal "); // a short value would take "Global" onto its line
    }

    public void PlayUnlockAnimation()
    {
        // Show has just hidden the lock on this card. It returns for its exit and stays active at
        // alpha 0 until the next Show.
        _lockIcon.Active = true;
        _unlockSequence = Sequence.Of(this)
            .Append(Tween.To(_lockIcon, static _ => 0f, static (icon, turns) => icon.LocalAngles = new(0, 0, 10 * MathF.Sin(turns * MathF.Tau)), 5f, 0.5f).Ease(Ease.Linear))
            .Append(_lockIcon.FadeTo(0, 0.3f).Ease(Ease.InOutSine))
            .Join(_lockIcon.ScaleTo(4, 0.3f).Ease(Ease.InOutSine))
            .Join(_tickIcon.ScaleTo(1, 0.3f).From(Vector3.Zero).Delay(0.15f).Ease(Ease.OutBack));
    }
}
