namespace Engine;

/// <summary>Formats a number into the buffer and returns the number of characters written.</summary>
public delegate int NumberWriter(float value, Span<char> destination);
