/*
 * Swings a needle over a row of multiplier labels and reports the value beneath it. Init puts the
 * needle at its start angle and launches an endless sequence. Its updates look up the segment
 * under the current angle, store its value in Multiplier, enlarge its label and raise
 * OnMultiplierChanged. StopRotation freezes both needle and value so that a caller can read them,
 * while Exit also sets the value back to 1.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Screens;

/// <summary>A needle that swings over an arc of multipliers until the player stops it.</summary>
public sealed class FortuneWheelV2 : Element
{
    /// <summary>Distances from the needle's pivot; the first two match the wheel sprite.</summary>
    private const float OuterRadius = 620, LabelRadius = 542, NeedleRadius = 432;
    private const float HighlightScale = 1.35f, HighlightSeconds = 0.25f;

    private readonly WheelSettings _settings = WheelSettings.Current;
    private readonly List<Kit.Text> _multiplierTexts = [];
    private readonly Element _needle;
    private Kit.Text? _lastHighlightedText;
    private Sequence _rotateSequence;

    public FortuneWheelV2()
    {
        Size = new(736, 290);
        Add(new Kit.Icon("wheel", 262) { Anchor = Anchor.Top });
        foreach (var segment in _settings.Segments)
        {
            var text = new Kit.Text(size: 46) { Position = new(0, LabelRadius), Size = new(130, 70) };
            // The arm's origin is the wheel's pivot, so turning the arm carries the label along
            // the arc. A segment from 5 to 15 degrees gets its label at 10.
            AddArm(text).LocalAngles = new(0, 0, (segment.minAngle + segment.maxAngle) / 2);
            _multiplierTexts.Add(text);
        }

        _needle = AddArm(new Kit.Icon("wheel_hand", 140) { Position = new(0, NeedleRadius) });
    }

    /// <summary>Raised on every frame of the swing in which the needle is over a segment.</summary>
    public event Action? OnMultiplierChanged;

    public float Multiplier { get; private set; } = 1;

    private float Angle
    {
        get;
        set => _needle.LocalAngles = new(0, 0, field = value);
    }

    public void Init()
    {
        Angle = _settings.MinAngle;
        // Without this, a needle that starts on the label highlighted last would leave it at
        // normal size.
        _lastHighlightedText = null;
        _multiplierTexts.ForEach(static text => text.LocalScale = Vector3.One);
        SetMultiplyTexts();
        StartRotation();
    }

    public void Exit()
    {
        StopRotation();
        Multiplier = 1;
    }

    public void StartRotation()
    {
        StopRotation();
        // Both legs take half of RotationDuration: with the defaults, one second from 35 to -35
        // and one second back.
        _rotateSequence = Sequence.Of(this).Append(SwingTo(_settings.MaxAngle)).Append(SwingTo(_settings.MinAngle)).Loop(-1).OnUpdate(SetMultiplier);
        // Gives listeners a value at once, before the sequence has its first update.
        SetMultiplier();
    }

    /// <summary>Leaves the needle and <see cref="Multiplier"/> where they are.</summary>
    public void StopRotation() => _rotateSequence.Kill();

    private void SetMultiplyTexts()
    {
        for (int i = 0; i < _multiplierTexts.Count; i++)
        {
            _multiplierTexts[i].Write($"x{_settings.Segments[i].multiplier}");
        }
    }

    private void SetMultiplier()
    {
        int index = _settings.FindSegment(Angle);
        // In a gap between segments the index is -1: the value drops to 1, but the last label
        // stays enlarged and no event is raised.
        Multiplier = index < 0 ? 1 : _settings.Segments[index].multiplier;
        if (index >= 0)
        {
            HighlightText(_multiplierTexts[index]);
            OnMultiplierChanged?.Invoke();
        }
    }

    private void HighlightText(Kit.Text text)
    {
        if (_lastHighlightedText != text)
        {
            _lastHighlightedText?.ScaleTo(1, HighlightSeconds);
            text.ScaleTo(HighlightScale, HighlightSeconds);
            _lastHighlightedText = text;
        }
    }

    private Tween SwingTo(float angle) =>
        Tween.To(this, static wheel => wheel.Angle, static (wheel, value) => wheel.Angle = value, angle, _settings.RotationDuration / 2).Ease(Ease.Linear);

    private Element AddArm(Element tip) => Add(new Element { Anchor = Anchor.Top, Position = new(0, -OuterRadius), Size = default, Children = [tip] });
}
