/*
 * Ties a fitter to its element; Owner throws until AttachTo has supplied one.
 */
namespace Engine;

/// <summary>Controls the size of its element.</summary>
public abstract class SizeFitter
{
    private Element? _owner;

    protected Element Owner => _owner ?? throw new InvalidOperationException("This fitter is not attached to an element.");

    internal virtual void AttachTo(Element element) => _owner = element;
}
