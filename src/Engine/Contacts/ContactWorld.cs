using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>All colliders of a host, and who touches whom.</summary>
internal sealed partial class ContactWorld(Host host)
{
    private readonly uint[] partners = new uint[32];
    private readonly List<Collider> colliders = [];
    private readonly List<Collider> newcomers = [];
    private readonly Dictionary<ulong, Meeting> touching = [];
    private readonly List<Meeting> begun = [];
    private readonly List<Meeting> ended = [];
    private Extent[] extents = new Extent[64];
    private float[] starts = new float[64];
    private uint lastNumber;
    private long step;

    public void Let(Layer these, Layer those)
    {
        for (int i = 0; i < 32; i++)
        {
            uint bit = 1u << i;
            partners[i] |= ((these.Bits & bit) != 0 ? those.Bits : 0) | ((those.Bits & bit) != 0 ? these.Bits : 0);
        }
    }

    public void Join(Collider collider)
    {
        (collider.Slot, collider.Number, collider.Before) = (colliders.Count, ++lastNumber, null);
        colliders.Add(collider);
        if (collider.Swept)
        {
            newcomers.Add(collider);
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
    /// Before anything moves in its first frame: the paths of swept colliders begin where they were placed,
    /// also when that frame has no fixed step.
    /// </summary>
    public void RememberPlaces()
    {
        foreach (var collider in newcomers)
        {
            if (collider.Slot >= 0)
            {
                collider.Before ??= collider.FindShape().Center;
            }
        }

        newcomers.Clear();
    }

    /// <summary>Find who touches whom now, and tell those for whom that is new or over.</summary>
    public void Step()
    {
        step++;
        FindMeetings(MeasureAll());
        FindPartings();
        foreach (var meeting in ended)
        {
            if (meeting.IsCurrent)
            {
                Tell(meeting, isOver: true);
            }
        }

        begun.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Key.CompareTo(b.Key));
        foreach (var meeting in begun)
        {
            if (meeting.IsCurrent)
            {
                touching[meeting.Key] = meeting;
                Tell(meeting, isOver: false);
            }
        }

        begun.Clear();
        ended.Clear();
    }

    /// <summary>Measure every collider that may touch others, sorted along the road.</summary>
    private int MeasureAll()
    {
        if (extents.Length < colliders.Count)
        {
            Array.Resize(ref extents, colliders.Capacity);
            Array.Resize(ref starts, colliders.Capacity);
        }

        int count = 0;
        for (int i = 0; i < colliders.Count; i++)
        {
            var collider = colliders[i];
            uint layers = collider.Layer.Bits;
            uint wanted = PartnersOf(layers);
            if (wanted == 0)
            {
                continue;
            }

            collider.Now = collider.FindShape();
            var center = collider.Now.Center;
            collider.Way = collider.Swept ? center - (collider.Before ?? center) : Vector3.Zero;
            collider.Before = center;
            var reach = collider.Now.Reach;
            extents[count] = new Extent(
                Vector3.Min(center, center - collider.Way) - reach, Vector3.Max(center, center - collider.Way) + reach, layers, wanted, i);
            starts[count] = extents[count].From.Z;
            count++;
        }

        Array.Sort(starts, extents, 0, count);
        return count;
    }

    private uint PartnersOf(uint layers)
    {
        uint found = 0;
        for (; layers != 0; layers &= layers - 1)
        {
            found |= partners[BitOperations.TrailingZeroCount(layers)];
        }

        return found;
    }

    private void FindMeetings(int count)
    {
        for (int i = 0; i < count; i++)
        {
            ref readonly var a = ref extents[i];
            for (int j = i + 1; j < count && extents[j].From.Z <= a.To.Z; j++)
            {
                ref readonly var b = ref extents[j];
                if ((a.Wanted & b.Layers) != 0 && a.From.X <= b.To.X && b.From.X <= a.To.X && a.From.Y <= b.To.Y && b.From.Y <= a.To.Y)
                {
                    Compare(colliders[a.Index], colliders[b.Index]);
                }
            }
        }
    }

    private void Compare(Collider a, Collider b)
    {
        if (a.Owner == b.Owner)
        {
            return;
        }

        // Both stand where they were; one of them goes the way of both.
        var (from, other) = (a.Now, b.Now);
        from.Center -= a.Way;
        other.Center -= b.Way;
        if (!Shape.Meet(from, a.Way - b.Way, other, out float order, out var point))
        {
            return;
        }

        var meeting = new Meeting(a, b, a.Number, b.Number, point, order, step);
        ref var known = ref CollectionsMarshal.GetValueRefOrNullRef(touching, meeting.Key);
        if (Unsafe.IsNullRef(ref known))
        {
            begun.Add(meeting);
        }
        else
        {
            known = meeting;
        }
    }

    private void FindPartings()
    {
        foreach (var (key, meeting) in touching)
        {
            if (meeting.Step != step)
            {
                touching.Remove(key);
                ended.Add(meeting);
            }
        }
    }

    private void Tell(in Meeting meeting, bool isOver)
    {
        // Each hears of it while it is on itself, whatever the other did on hearing it: who is told first is chance.
        Tell(new Contact(meeting.A, meeting.B, meeting.Point), isOver);
        Tell(new Contact(meeting.B, meeting.A, meeting.Point), isOver);
    }

    private void Tell(in Contact contact, bool isOver)
    {
        var owner = contact.Mine.Owner;
        Tell(owner, contact, isOver);
        for (int i = 0; i < owner.Components.Count; i++)
        {
            Tell(owner.Components[i], contact, isOver);
        }
    }

    private void Tell(SceneItem item, in Contact contact, bool isOver)
    {
        if (!item.ActiveInScene || (item.Kinds & (isOver ? StepKinds.ContactEnded : StepKinds.Contact)) == 0)
        {
            return;
        }

        try
        {
            if (isOver)
            {
                item.CallContactEnded(contact);
            }
            else
            {
                item.CallContact(contact);
            }
        }
        catch (Exception fault)
        {
            host.Report(fault);
        }
    }

    /// <summary>What a collider and its path cover, and whom it wants to meet.</summary>
    private readonly record struct Extent(Vector3 From, Vector3 To, uint Layers, uint Wanted, int Index);

    /// <summary>Two colliders that touch.</summary>
    private readonly record struct Meeting(Collider A, Collider B, uint NumberA, uint NumberB, Vector3 Point, float Order, long Step)
    {
        public ulong Key => NumberA < NumberB ? (ulong)NumberA << 32 | NumberB : (ulong)NumberB << 32 | NumberA;

        /// <summary>Neither was switched off since.</summary>
        public bool IsCurrent => A.Number == NumberA && B.Number == NumberB;
    }
}
