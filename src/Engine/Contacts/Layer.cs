namespace Engine;

/// <summary>A group of colliders, or several of them. Without a name: none.</summary>
public readonly record struct Layer(uint Bits)
{
    private static readonly Dictionary<string, Layer> named = [];

    /// <summary>The layer of that name; made when it is first asked for.</summary>
    public static Layer Named(string name)
    {
        lock (named)
        {
            if (!named.TryGetValue(name, out var layer))
            {
                if (named.Count == 32)
                {
                    throw new InvalidOperationException($"There are 32 layers at most; '{name}' is one too many.");
                }

                named[name] = layer = new Layer(1u << named.Count);
            }

            return layer;
        }
    }

    public static Layer operator |(Layer a, Layer b) => new(a.Bits | b.Bits);

    public bool Has(Layer other) => (Bits & other.Bits) != 0;
}
