using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>A scrolling collection: the owned cards, a heading, then the locked cards.</summary>
public abstract class CollectionList : Element
{
    protected const float Gap = 12;
    private const float Margin = 24;

    private readonly int _columns;
    private readonly Vector2 _cardSize;
    private readonly Kit.SectionHeader _lockedHeading;

    protected CollectionList(int columns, Vector2 cardSize, Kit.SectionHeader lockedHeading)
    {
        (_columns, _cardSize, _lockedHeading) = (columns, cardSize, lockedHeading);
        Children = [ScrollView, ClickBlocker];
        ScrollView.Content.Add(lockedHeading);
    }

    /// <summary>Subclasses add their cards to its content.</summary>
    protected ScrollView ScrollView { get; } = new() { Anchor = Anchor.Fill, Content = { Fitter = null } };

    /// <summary>Covers the cards while the player picks a slot of the lineup.</summary>
    protected Button ClickBlocker { get; } = new() { Anchor = Anchor.Fill };

    protected void Arrange(IEnumerable<Element> owned, IReadOnlyList<Element> locked, float topSpace = 0, float bottomSpace = 0)
    {
        float y = ArrangeRows(owned, topSpace);
        _lockedHeading.At(Margin, y, _lockedHeading.Size.X, _lockedHeading.Size.Y).Active = locked.Count > 0;
        if (locked.Count > 0)
        {
            y = ArrangeRows(locked, y + _lockedHeading.Size.Y + Gap);
        }

        ScrollView.Content.Size = ScrollView.Content.Size with { Y = y + bottomSpace };
    }

    /// <summary>Returns the y below the last row.</summary>
    private float ArrangeRows(IEnumerable<Element> cards, float top)
    {
        float bottom = top;
        foreach (var (index, card) in cards.Index())
        {
            float x = Margin + index % _columns * (_cardSize.X + Gap);
            float y = top + index / _columns * (_cardSize.Y + Gap);
            card.CenterAt(x + _cardSize.X / 2, y + _cardSize.Y / 2, _cardSize.X, _cardSize.Y);
            bottom = y + _cardSize.Y + Gap;
        }

        return bottom;
    }
}
