using Engine;

namespace Game.Ui;

/// <summary>The entrance animation of one element of a feature info dialog.</summary>
public sealed class RectFadeInConfiguration
{
    public required Element RectTransform;
    public Ease Ease = Ease.InOutSine;

    /// <summary>In seconds; negative to use the dialog's duration.</summary>
    public float Duration = -1;
    public SequenceInsertType SequenceInsertType;
    public float Delay;
}

/// <summary>Whether a tween runs after the previous one or together with it.</summary>
public enum SequenceInsertType
{
    Unset = 0,
    Append = 1,
    Join = 2,
}
