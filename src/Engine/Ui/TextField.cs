namespace Engine;

/// <summary>A line that the player types.</summary>
public class TextField : Element
{
    private string text = "";

    public string Text
    {
        get => text;
        set => text = value;
    }

    public int MaxLength { get; set; } = 40;

    public Action<string>? Changed { get; set; }

    public Action<string>? Submitted { get; set; }
}
