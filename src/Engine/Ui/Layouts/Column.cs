namespace Engine;

/// <summary>A vertical layout. A child without a width stretches to the column's width.</summary>
public class Column() : LinearLayout(1);
