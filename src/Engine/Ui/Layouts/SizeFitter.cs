namespace Engine;

/// <summary>Controls the size of its element. While inactive, it leaves the size unchanged.</summary>
public abstract class SizeFitter
{
    private Element? _owner;

    public bool Active
    {
        get;
        set
        {
            field = value;
            _owner?.InvalidateLayout();
        }
    } = true;

    protected Element Owner => _owner ?? throw new InvalidOperationException("This fitter is not attached to an element.");

    internal virtual void AttachTo(Element element) => _owner = element;
}
