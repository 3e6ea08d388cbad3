namespace Engine;

/// <summary>Formats a number into the buffer and returns the number of characters written.</summary>
public delegate int FloatingNumberFormatter(float value, Span<char> destination);
