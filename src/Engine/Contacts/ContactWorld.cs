using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Detects contacts between the colliders of a host and raises their callbacks.</summary>
internal sealed partial class ContactWorld(Host host)
{
    private readonly uint[] collisionMatrix = new uint[32];
    private readonly List<Collider> colliders = [];
    private readonly List<Collider> newSweptColliders = [];
    private readonly Dictionary<ulong, ContactPair> activePairs = [];
    private readonly List<ContactPair> begun = [];
    private readonly List<ContactPair> ended = [];
    private Proxy[] proxies = new Proxy[64];
    private float[] sortKeys = new float[64];
    private uint lastActivationId;
    private long step;

    public void Let(Layer first, Layer second)
    {
        for (int i = 0; i < 32; i++)
        {
            uint bit = 1u << i;
            collisionMatrix[i] |= ((first.Bits & bit) != 0 ? second.Bits : 0) | ((second.Bits & bit) != 0 ? first.Bits : 0);
        }
    }

    public void Join(Collider collider)
    {
        (collider.Slot, collider.Number, collider.Before) = (colliders.Count, ++lastActivationId, null);
        colliders.Add(collider);
        if (collider.Swept)
        {
            newSweptColliders.Add(collider);
        }
    }

    public void Leave(Collider collider)
    {
        if (collider.Slot < 0)
        {
            return;
        }

        var last = colliders[^1];
        colliders[collider.Slot] = last;
        last.Slot = collider.Slot;
        colliders.RemoveAt(colliders.Count - 1);
        (collider.Slot, collider.Number) = (-1, 0);
    }

    /// <summary>
    /// Records where new swept colliders were spawned, before anything moves. Their first sweep starts there
    /// even if the spawn frame has no fixed step.
    /// </summary>
    public void RememberPlaces()
    {
        foreach (var collider in newSweptColliders)
        {
            if (collider.Slot >= 0)
            {
                collider.Before ??= collider.FindShape().Center;
            }
        }

        newSweptColliders.Clear();
    }

    /// <summary>Detects contacts and raises callbacks for those that began or ended.</summary>
    public void Step()
    {
        step++;
        FindPairs(BuildProxies());
        FindEndedPairs();
        foreach (var pair in ended)
        {
            if (pair.IsCurrent)
            {
                Notify(pair, hasEnded: true);
            }
        }

        begun.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Key.CompareTo(b.Key));
        foreach (var pair in begun)
        {
            if (pair.IsCurrent)
            {
                activePairs[pair.Key] = pair;
                Notify(pair, hasEnded: false);
            }
        }

        begun.Clear();
        ended.Clear();
    }

    /// <summary>Computes the bounds of every collider that can collide, sorted along Z for sweep and prune.</summary>
    private int BuildProxies()
    {
        if (proxies.Length < colliders.Count)
        {
            Array.Resize(ref proxies, colliders.Capacity);
            Array.Resize(ref sortKeys, colliders.Capacity);
        }

        int count = 0;
        for (int i = 0; i < colliders.Count; i++)
        {
            var collider = colliders[i];
            uint layers = collider.Layer.Bits;
            uint mask = CollisionMaskOf(layers);
            if (mask == 0)
            {
                continue;
            }

            collider.Now = collider.FindShape();
            var center = collider.Now.Center;
            collider.Way = collider.Swept ? center - (collider.Before ?? center) : Vector3.Zero;
            collider.Before = center;
            var extents = collider.Now.Reach;
            proxies[count] = new Proxy(
                Vector3.Min(center, center - collider.Way) - extents, Vector3.Max(center, center - collider.Way) + extents, layers, mask, i);
            sortKeys[count] = proxies[count].Min.Z;
            count++;
        }

        Array.Sort(sortKeys, proxies, 0, count);
        return count;
    }

    private uint CollisionMaskOf(uint layers)
    {
        uint found = 0;
        for (; layers != 0; layers &= layers - 1)
        {
            found |= collisionMatrix[BitOperations.TrailingZeroCount(layers)];
        }

        return found;
    }

    private void FindPairs(int count)
    {
        for (int i = 0; i < count; i++)
        {
            ref readonly var a = ref proxies[i];
            for (int j = i + 1; j < count && proxies[j].Min.Z <= a.Max.Z; j++)
            {
                ref readonly var b = ref proxies[j];
                if ((a.Mask & b.Layers) != 0 && a.Min.X <= b.Max.X && b.Min.X <= a.Max.X && a.Min.Y <= b.Max.Y && b.Min.Y <= a.Max.Y)
                {
                    TestPair(colliders[a.Index], colliders[b.Index]);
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
        var (from, other) = (a.Now, b.Now);
        from.Center -= a.Way;
        other.Center -= b.Way;
        if (!Shape.Meet(from, a.Way - b.Way, other, out float order, out var point))
        {
            return;
        }

        var pair = new ContactPair(a, b, a.Number, b.Number, point, order, step);
        ref var existing = ref CollectionsMarshal.GetValueRefOrNullRef(activePairs, pair.Key);
        if (Unsafe.IsNullRef(ref existing))
        {
            begun.Add(pair);
        }
        else
        {
            existing = pair;
        }
    }

    private void FindEndedPairs()
    {
        foreach (var (key, pair) in activePairs)
        {
            if (pair.Step != step)
            {
                activePairs.Remove(key);
                ended.Add(pair);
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
        var owner = contact.Mine.Owner;
        Notify(owner, contact, hasEnded);
        for (int i = 0; i < owner.Components.Count; i++)
        {
            Notify(owner.Components[i], contact, hasEnded);
        }
    }

    private void Notify(SceneItem item, in Contact contact, bool hasEnded)
    {
        if (!item.ActiveInScene || (item.Kinds & (hasEnded ? StepKinds.ContactEnded : StepKinds.Contact)) == 0)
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
            host.Report(exception);
        }
    }

    /// <summary>Broad-phase entry: the swept bounds of a collider, its layers and the layers it collides with.</summary>
    private readonly record struct Proxy(Vector3 Min, Vector3 Max, uint Layers, uint Mask, int Index);

    private readonly record struct ContactPair(Collider A, Collider B, uint IdA, uint IdB, Vector3 Point, float Order, long Step)
    {
        public ulong Key => IdA < IdB ? (ulong)IdA << 32 | IdB : (ulong)IdB << 32 | IdA;

        /// <summary>False if either collider was deactivated after the pair was found.</summary>
        public bool IsCurrent => A.Number == IdA && B.Number == IdB;
    }
}
