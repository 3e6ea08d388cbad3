/*
 * Builds the card once and refills it for each era that its row assigns. SetEra stores the era and
 * resets the picture, then ToggleLock sets the frame and padlock and asks for the portrait. A card
 * that is inactive at that moment gets its portrait later, when OnEnabled runs the same check.
 * PlayUnlock only turns the picture, so the lock state has to be set before it.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>A card that shows an era with two of its warriors, or their silhouettes behind a padlock.</summary>
public sealed class TimelinePanelElement : Kit.Panel
{
    public const float Width = 452, Height = 592;

    private readonly Kit.Text _eraNameTextMesh = new(size: 58) { Position = new(0, -234), Size = new(400, 80) };
    private readonly EraPortrait _portrait = new(new(440, 440), modelHeight: 1.9f, figureCount: 2);
    private readonly Kit.Icon _lock = new("lock", 170);
    private readonly Kit.Tag _hardEraArea = new(UIColor.Red, "<sprite name=\"skull\"> HARD", 44) { Position = new(0, -Height / 2 - 14) };
    private readonly Element _flipper;
    private Era? _era;
    private bool _isLocked;

    public TimelinePanelElement()
        : base("frame_grey")
    {
        Size = new(Width, Height);
        // Must exist before the children are built, because the flipper takes it as its child.
        EraBackgroundImage = new Element { Children = [new Kit.Glow(500), _portrait] };
        Children =
        [
            _flipper = new Element { Position = new(0, 14), Children = [EraBackgroundImage] },
            new Image { Color = Kit.Outline.Fade(0.45f), HitTest = HitTestMode.None, Position = _eraNameTextMesh.Position, Size = new(Width - 26, 84) },
            _eraNameTextMesh, _lock, _hardEraArea,
        ];
    }

    /// <summary>The era's picture, which the unlock animation fades and scales.</summary>
    public Element EraBackgroundImage { get; }

    /// <summary>
    /// Does not redraw the portrait, so ToggleLock has to follow when the era of a visible card
    /// changes.
    /// </summary>
    public void SetEra(Era era)
    {
        _era = era;
        _eraNameTextMesh.Text = era.EraName;
        _hardEraArea.Active = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard;
        // The unlock animation changes the picture's alpha and may change its scale, so a reused
        // card starts from the full state again.
        EraBackgroundImage.Alpha = 1;
        EraBackgroundImage.LocalScale = Vector3.One;
    }

    public void ToggleLock(bool isLocked)
    {
        _isLocked = isLocked;
        _lock.Active = isLocked;
        Sprite = Kit.ColoredSprite("frame", isLocked ? UIColor.Grey : UIColor.Orange);
        ShowPortrait();
    }

    /// <summary>The warriors spin in.</summary>
    public void PlayUnlock()
    {
        var flip = Sequence.Of(this);
        // Scaling x to -1 mirrors the picture and 1 turns it back, so four steps of 0.25 s make
        // two full turns in one second.
        foreach (float x in (float[])[-1, 1, -1, 1])
        {
            flip.Append(_flipper.ScaleTo(new Vector3(x, 1, 1), 0.25f));
        }

        flip.Ease(Ease.OutBack).Delay(0.7f);
    }

    protected override void OnEnabled() => ShowPortrait();

    /// <summary>Only cards that have been in view load their model.</summary>
    private void ShowPortrait()
    {
        // Cards are created inactive and without an era, so both conditions have to hold before
        // there is anything to draw.
        if (ActiveInScene && _era != null)
        {
            _portrait.ShowWarriors(_era.Theme, _isLocked);
        }
    }
}
