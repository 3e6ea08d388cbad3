using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Detects contacts between the colliders of a host and raises their callbacks.</summary>
internal sealed partial class ContactWorld(Host host)
{
    /// <summary>Enough for the fullest fight with all its shots in flight, and for a volley that hits at once, so that no list grows in a run.</summary>
    private const int ReservedColliders = 1024, ReservedPairs = 256;

    private readonly uint[] _collisionMatrix = new uint[32];
    private readonly List<Collider> _colliders = new(ReservedColliders);
    private readonly List<Collider> _newSweptColliders = new(capacity: 256);
    private readonly Dictionary<ulong, ContactPair> _activePairs = new(ReservedPairs);
    private readonly List<ContactPair> _begun = new(ReservedPairs);
    private readonly List<ContactPair> _ended = new(ReservedPairs);
    private readonly List<Proxy> _proxies = new(ReservedColliders);
    private uint _lastActivationId;
    private long _step;

    public void EnableCollisions(Layer first, Layer second)
    {
        for (int i = 0; i < 32; i++)
        {
            uint bit = 1u << i;
            _collisionMatrix[i] |= ((first.Bits & bit) != 0 ? second.Bits : 0) | ((second.Bits & bit) != 0 ? first.Bits : 0);
        }
    }

    public void Register(Collider collider)
    {
        collider.Slot = _colliders.Count;
        collider.ActivationId = ++_lastActivationId;
        collider.PreviousCenter = null;
        _colliders.Add(collider);
        _proxies.Add(new Proxy { Collider = collider, ActivationId = collider.ActivationId });
        if (collider.Swept)
        {
            _newSweptColliders.Add(collider);
        }
    }

    public void Unregister(Collider collider)
    {
        if (collider.Slot < 0)
        {
            return;
        }

        var last = _colliders[^1];
        _colliders[collider.Slot] = last;
        last.Slot = collider.Slot;
        _colliders.RemoveAt(_colliders.Count - 1);
        collider.Slot = -1;
        collider.ActivationId = 0;
    }

    /// <summary>
    /// Records where new swept colliders were spawned, before anything moves. Their first sweep starts there
    /// even if the spawn frame has no fixed step.
    /// </summary>
    public void RecordSweepOrigins()
    {
        foreach (var collider in _newSweptColliders)
        {
            if (collider.Slot >= 0)
            {
                collider.PreviousCenter ??= collider.GetWorldShape().Center;
            }
        }

        _newSweptColliders.Clear();
    }

    /// <summary>Detects contacts and raises callbacks for those that began or ended.</summary>
    public void Step()
    {
        _step++;
        UpdateProxies();
        FindPairs();
        FindEndedPairs();
        foreach (var pair in _ended)
        {
            if (pair.IsCurrent)
            {
                Notify(pair, hasEnded: true);
            }
        }

        _begun.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Key.CompareTo(b.Key));
        foreach (var pair in _begun)
        {
            if (pair.IsCurrent)
            {
                _activePairs[pair.Key] = pair;
                Notify(pair, hasEnded: false);
            }
        }

        _begun.Clear();
        _ended.Clear();
    }

    /// <summary>
    /// Updates the bounds of every collider and drops the deactivated ones. The proxies stay sorted for sweep and prune: the
    /// farthest first, because new ones come last and are mostly shots, which start near. So an insertion sort is nearly linear.
    /// </summary>
    private void UpdateProxies()
    {
        var proxies = CollectionsMarshal.AsSpan(_proxies);
        int count = 0;
        for (int i = 0; i < proxies.Length; i++)
        {
            ref var proxy = ref proxies[i];
            if (proxy.Collider.ActivationId != proxy.ActivationId)
            {
                continue;
            }

            UpdateBounds(ref proxy);
            int index = count;
            while (index > 0 && proxies[index - 1].Min.Z < proxy.Min.Z)
            {
                index--;
            }

            if (index != i)
            {
                var moved = proxy;
                proxies[index..count].CopyTo(proxies[(index + 1)..]);
                proxies[index] = moved;
            }

            count++;
        }

        CollectionsMarshal.SetCount(_proxies, count);
    }

    private void UpdateBounds(ref Proxy proxy)
    {
        var collider = proxy.Collider;
        proxy.Layers = collider.Layer.Bits;
        proxy.Mask = CollisionMaskOf(proxy.Layers);
        if (proxy.Mask == 0)
        {
            return;
        }

        ref readonly var shape = ref collider.GetWorldShape();
        var (center, extents) = (shape.Center, shape.WorldExtents);
        var start = collider.Swept ? collider.PreviousCenter ?? center : center;
        collider.Displacement = center - start;
        collider.PreviousCenter = center;
        proxy.Min = Vector3.Min(center, start) - extents;
        proxy.Max = Vector3.Max(center, start) + extents;
    }

    private uint CollisionMaskOf(uint layers)
    {
        uint found = 0;
        for (; layers != 0; layers &= layers - 1)
        {
            found |= _collisionMatrix[BitOperations.TrailingZeroCount(layers)];
        }

        return found;
    }

    private void FindPairs()
    {
        var proxies = CollectionsMarshal.AsSpan(_proxies);
        for (int i = 0; i < proxies.Length; i++)
        {
            ref var a = ref proxies[i];
            a.FirstAlike = i > 0 && proxies[i - 1].Layers == a.Layers ? proxies[i - 1].FirstAlike : i;
            for (int j = i - 1; j >= 0 && proxies[j].Min.Z <= a.Max.Z; j--)
            {
                ref readonly var b = ref proxies[j];
                if ((a.Mask & b.Layers) == 0)
                {
                    j = b.FirstAlike; // passes a whole volley of shots at once
                }
                else if (a.Min.X <= b.Max.X && b.Min.X <= a.Max.X && a.Min.Y <= b.Max.Y && b.Min.Y <= a.Max.Y)
                {
                    TestPair(a.Collider, b.Collider);
                }
            }
        }
    }

    private void TestPair(Collider a, Collider b)
    {
        if (a.Owner == b.Owner)
        {
            return;
        }

        // Start both at their previous positions and sweep one by the relative displacement.
        var from = a.GetWorldShape();
        var other = b.GetWorldShape();
        from.Center -= a.Displacement;
        other.Center -= b.Displacement;
        if (!CollisionShape.Sweep(from, a.Displacement - b.Displacement, other, out float order, out var point))
        {
            return;
        }

        var pair = new ContactPair(a, b, a.ActivationId, b.ActivationId, point, order, _step);
        ref var existing = ref CollectionsMarshal.GetValueRefOrNullRef(_activePairs, pair.Key);
        if (Unsafe.IsNullRef(ref existing))
        {
            _begun.Add(pair);
        }
        else
        {
            existing = pair;
        }
    }

    private void FindEndedPairs()
    {
        foreach (var (key, pair) in _activePairs)
        {
            if (pair.Step != _step)
            {
                _activePairs.Remove(key);
                _ended.Add(pair);
            }
        }
    }

    private void Notify(in ContactPair pair, bool hasEnded)
    {
        // Each side is notified if it is still active itself, even if the other's callback disabled the other: the order is arbitrary.
        Notify(new Contact(pair.A, pair.B, pair.Point), hasEnded);
        Notify(new Contact(pair.B, pair.A, pair.Point), hasEnded);
    }

    private void Notify(in Contact contact, bool hasEnded)
    {
        var owner = contact.Self.Owner;
        Notify(owner, contact, hasEnded);
        for (int i = 0; i < owner.Components.Count; i++)
        {
            Notify(owner.Components[i], contact, hasEnded);
        }
    }

    private void Notify(SceneItem item, in Contact contact, bool hasEnded)
    {
        if (!item.ActiveInScene || (item.Callbacks & (hasEnded ? CallbackFlags.ContactEnded : CallbackFlags.Contact)) == 0)
        {
            return;
        }

        try
        {
            if (hasEnded)
            {
                item.CallContactEnded(contact);
            }
            else
            {
                item.CallContact(contact);
            }
        }
        catch (Exception exception)
        {
            host.ReportError(exception);
        }
    }

    /// <summary>Broad-phase entry: the swept bounds of a collider, its layers and the layers it collides with.</summary>
    private struct Proxy
    {
        public Collider Collider;
        public Vector3 Min, Max;
        public uint Layers, Mask, ActivationId;

        /// <summary>Where the unbroken row of proxies with the same layers begins that ends here.</summary>
        public int FirstAlike;
    }

    private readonly record struct ContactPair(Collider A, Collider B, uint IdA, uint IdB, Vector3 Point, float Order, long Step)
    {
        public ulong Key => IdA < IdB ? (ulong)IdA << 32 | IdB : (ulong)IdB << 32 | IdA;

        /// <summary>False if either collider was deactivated after the pair was found.</summary>
        public bool IsCurrent => A.ActivationId == IdA && B.ActivationId == IdB;
    }
}
