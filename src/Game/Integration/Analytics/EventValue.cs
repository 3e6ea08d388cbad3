namespace Game;

/// <summary>What an event tells under one of its keys. The key decides whether a number is sent whole.</summary>
public readonly record struct EventValue(double Number, string? Text = null)
{
    public static implicit operator EventValue(string text) => new(0, text);

    public static implicit operator EventValue(double number) => new(number);
}
