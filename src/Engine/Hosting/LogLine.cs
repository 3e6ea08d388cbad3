namespace Engine;

/// <param name="IsTrace">True for details that developers asked for; false for a problem.</param>
public readonly record struct LogLine(string Text, bool IsTrace);
