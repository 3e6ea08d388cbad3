namespace Engine;

/// <summary>A value that every host creates for itself on first use. Keep it in a static readonly field.</summary>
public sealed class PerHost<T>(Func<T> create)
    where T : class
{
    private readonly HostSlot<T> _slot = new();

    public T Value => _slot.Value ?? (_slot.Value = create());
}
