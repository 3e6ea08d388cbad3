namespace Engine;

/// <summary>A band that stays behind a moving thing for a while.</summary>
public sealed class TrailView : Component
{
    /// <summary>How long it stays, in seconds.</summary>
    public float Seconds { get; set; } = 0.2f;

    /// <summary>In metres, at the thing; it ends in a point.</summary>
    public float Width { get; set; } = 0.1f;

    public Color Color { get; set; } = Color.White;

    /// <summary>It shines: its colour is added to what is behind.</summary>
    public bool Adds { get; set; }

    /// <summary>Forget where the thing was, after it was put elsewhere.</summary>
    public void Clear() { }
}
