namespace Engine;

/// <summary>Sets the size of the element it belongs to. Switched off it leaves the size as it is.</summary>
public abstract class Fit
{
    private Element? owner;

    public bool Active
    {
        get;
        set
        {
            field = value;
            owner?.MarkLayout();
        }
    } = true;

    protected Element Owner => owner ?? throw new InvalidOperationException("This fit belongs to no element yet.");

    internal virtual void BelongTo(Element element) => owner = element;
}
