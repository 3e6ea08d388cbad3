namespace Engine;

/// <summary>A long list that keeps only the cells that can be seen.</summary>
public class ListView : ScrollView
{
    public Func<int> Count { get; set; } = static () => 0;

    /// <summary>The height of a cell, or its width in a list that goes sideways.</summary>
    public Func<int, float> SizeOf { get; set; } = static _ => 100;

    /// <summary>Gives a filled cell: take it from <see cref="Cell"/>.</summary>
    public Func<ListView, int, Element> CellAt { get; set; } = static (_, _) => new Element();

    /// <summary>A cell is about to be used for another place.</summary>
    public Action<Element>? Recycling { get; set; }

    public Action? Moved { get; set; }

    public T Cell<T>(Template<T> template)
        where T : Element =>
        template.Create(Content);

    /// <summary>Ask for everything anew.</summary>
    /// <param name="position">Where to be then: 0 at the start, 1 at the end.</param>
    public void Reload(float position = 0) { }

    /// <summary>Fill the visible cells anew.</summary>
    public void Refresh() { }

    /// <summary>Bring a cell into view.</summary>
    /// <param name="viewOffset">The place in the view, from 0 at its start to 1 at its end, where it shall be.</param>
    /// <param name="cellOffset">The place in the cell that shall be there.</param>
    public void JumpTo(int index, float viewOffset = 0, float cellOffset = 0, float seconds = 0) { }
}
