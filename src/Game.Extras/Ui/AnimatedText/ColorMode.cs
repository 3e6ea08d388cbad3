namespace Game.Extras;

/// <summary>How the colours of a text layer spread over each letter.</summary>
public enum ColorMode
{
    Single,
    HorizontalGradient,
    VerticalGradient,
    FourCornersGradient,
}
