namespace Engine;

/// <summary>Controls the size of its element. While inactive, it leaves the size unchanged.</summary>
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

    protected Element Owner => owner ?? throw new InvalidOperationException("This fitter is not attached to an element.");

    internal virtual void BelongTo(Element element) => owner = element;
}
