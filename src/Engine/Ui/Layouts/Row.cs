namespace Engine;

/// <summary>Children side by side. One without a height fills the row's.</summary>
public class Row() : Line(0);
