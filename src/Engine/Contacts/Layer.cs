namespace Engine;

/// <summary>A bit mask of collision layers. The default value is the empty mask.</summary>
public readonly record struct Layer(uint Bits)
{
    private static readonly Dictionary<string, Layer> _named = [];

    /// <summary>Returns the named layer, allocating its bit on first use.</summary>
    public static Layer Named(string name)
    {
        lock (_named)
        {
            if (!_named.TryGetValue(name, out var layer))
            {
                if (_named.Count == 32)
                {
                    throw new InvalidOperationException($"Cannot create layer '{name}': the limit is 32 layers.");
                }

                _named[name] = layer = new Layer(1u << _named.Count);
            }

            return layer;
        }
    }

    public static Layer operator |(Layer a, Layer b) => new(a.Bits | b.Bits);

    public bool Has(Layer other) => (Bits & other.Bits) != 0;
}
