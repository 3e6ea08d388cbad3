namespace Engine;

/// <summary>A horizontal layout. A child without a height stretches to the row's height.</summary>
public class Row() : LinearLayout(0);
