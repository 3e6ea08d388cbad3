using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>A card that shows an era with two of its warriors, as completed, current or locked.</summary>
public sealed class TimelinePanelElement : Kit.Panel
{
    public const float Width = 452, Height = 592;
    private static readonly Color _lockedTint = new(0.14f, 0.16f, 0.32f);

    private readonly Kit.Text _eraNameTextMesh = new(size: 58) { Position = new(0, -234), Size = new(400, 80) };
    private readonly EraPortrait _portrait = new(new(440, 440), modelHeight: 1.9f, figureCount: 2);
    private readonly Kit.Icon _lock = new("lock", 170);
    private readonly Kit.Icon _tick = new("tick", 120) { Position = new(190, 240) };
    private readonly Kit.Tag _hardEraArea = new(UIColor.Red, "<sprite name=\"skull\"> HARD", 44) { Position = new(0, -Height / 2 - 14) };
    private readonly Element _flipper;
    private EraSpritesData? _era;
    private bool _isLocked;

    public TimelinePanelElement()
        : base("frame_grey")
    {
        Size = new(Width, Height);
        EraBackgroundImage = new Element { Children = [new Kit.Glow(500), _portrait] };
        Children =
        [
            _flipper = new Element { Position = new(0, 14), Children = [EraBackgroundImage] },
            new Image { Color = Kit.Outline.Fade(0.45f), HitTest = HitTestMode.None, Position = _eraNameTextMesh.Position, Size = new(Width - 26, 84) },
            _eraNameTextMesh, _lock, _tick, _hardEraArea,
        ];
    }

    /// <summary>The era's picture, which the unlock animation fades and scales.</summary>
    public Element EraBackgroundImage { get; }

    public void SetEraSprites(EraSpritesData era)
    {
        _era = era;
        _eraNameTextMesh.Text = era.EraName;
        _hardEraArea.Active = era.DifficultyType == EraDifficultyType.Hard;
        EraBackgroundImage.Alpha = 1;
        EraBackgroundImage.LocalScale = Vector3.One;
    }

    public void ToggleLock(bool isLocked, bool isCompleted = false)
    {
        _isLocked = isLocked;
        _lock.Active = isLocked;
        _lock.Alpha = 1;
        _lock.LocalScale = Vector3.One;
        _tick.Active = isCompleted;
        Sprite = Kit.ColoredSprite("frame", isLocked ? UIColor.Grey : isCompleted ? UIColor.Green : _hardEraArea.Active ? UIColor.Red : UIColor.Orange);
        ShowPortrait();
    }

    /// <summary>The padlock rattles and bursts, then the warrior spins in.</summary>
    public void PlayUnlock()
    {
        _lock.Active = true;
        Sequence.Of(this)
            .Append(_lock.Punch(TransformChannel.Rotation, new(0, 0, 22), 0.55f, 14))
            .Append(_lock.ScaleTo(2.6f, 0.22f))
            .Join(_lock.FadeTo(0, 0.22f));
        var flip = Sequence.Of(this);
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
        if (ActiveInScene && _era != null)
        {
            ShowWarrior(0, figure: 0);
            ShowWarrior(_era.Theme.Warriors.Count - 1, figure: 1);
        }
    }

    private void ShowWarrior(int index, int figure) => _portrait.Show(
        _era!.Theme.Warriors[index], "idle", _isLocked ? _lockedTint : Color.White, _isLocked ? null : _era.Theme.Weapons.ElementAtOrDefault(index), figure);
}
