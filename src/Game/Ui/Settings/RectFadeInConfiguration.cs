using Engine;

namespace Game;

/// <summary>How one part of an explanation comes in.</summary>
public sealed class RectFadeInConfiguration
{
    public required Element RectTransform;
    public Ease Ease = Ease.OutBack;

    /// <summary>In seconds; below 0 the dialog's own.</summary>
    public float Duration = -1;
    public SequenceInsertType SequenceInsertType;
    public float Delay;
}

/// <summary>After the part before, or with it.</summary>
public enum SequenceInsertType
{
    Unset = 0,
    Append = 1,
    Join = 2,
}
