namespace Engine;

/// <summary>Children one below the other. One without a width fills the column's.</summary>
public class Column() : Line(1);
