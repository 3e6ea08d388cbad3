namespace Game.Integration;

/// <summary>A string or numeric event parameter. The key's declared type decides whether a number is sent as int or double.</summary>
public readonly record struct EventValue(double Number, string? Text = null)
{
    public static implicit operator EventValue(string text) => new(0, text);

    public static implicit operator EventValue(double number) => new(number);
}
