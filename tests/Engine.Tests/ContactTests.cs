/*
 * Checks contact callbacks, collider shapes and the Contacts queries. Tests place Probe objects
 * with Add, step the host, and compare the strings that Probe and Listener write to the shared
 * _calls list: "a+b" when a begins to touch b, "a-b" when the contact ends. Both partners are
 * probes, so one contact normally logs two lines. Red and blue are the layers enabled to collide
 * here, and grey serves as the one that must stay silent. A new instance per test gives each its
 * own host and list.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ContactTests : IDisposable
{
    private static readonly Layer _red = Layer.Named("contact red");
    private static readonly Layer _blue = Layer.Named("contact blue");
    private static readonly Layer _grey = Layer.Named("contact grey");

    private readonly Host _host = new(new HostOptions());
    private readonly List<string> _calls = [];

    public ContactTests() => Contacts.EnableCollisions(_red, _blue);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void BothSidesGetOneBeginAndOneEndCallback()
    {
        // The radii add up to 1.5, so the mover touches the capsule at a distance of 1.4 and is
        // clear at 1.6. At the start it already overlaps the grey stranger, 5 apart with radii of
        // 6 in sum, which must log nothing.
        var mover = Add("mover", _red, new SphereCollider { Radius = 1 }, new(0, 0, -5));
        mover.Add(new Listener(_calls));
        Add("capsule", _blue, new CapsuleCollider { Radius = 0.5f, Height = 2 }, default);
        Add("stranger", _grey, new SphereCollider { Radius = 5 }, default);
        _host.Step();
        Assert.Empty(_calls);

        mover.LocalPosition = new(0, 0, -1.4f);
        _host.Run(0.1f);
        // The mover hears of the contact first, then its component, then the other side. Run
        // covers several steps, so a begin repeated on each step would show up as extra lines.
        Assert.Equal(["mover+capsule", "listener+capsule", "capsule+mover"], _calls);

        _calls.Clear();
        mover.LocalPosition = new(0, 0, -1.6f);
        _host.Run(0.1f);
        Assert.Equal(["mover-capsule", "listener-capsule", "capsule-mover"], _calls);
    }

    /// <summary>Each case places a sphere of radius 1 near a shape at the origin.</summary>
    public static TheoryData<string, Collider, Vector3, Vector3, Vector3, bool> Shapes => new()
    {
        { "sphere", new SphereCollider { Radius = 1 }, default, Vector3.One, new(1.4f, 1.4f, 0), true },
        { "sphere, past its corner", new SphereCollider { Radius = 1 }, default, Vector3.One, new(1.45f, 1.45f, 0), false },
        { "sphere, stretched", new SphereCollider { Radius = 1 }, default, new(1, 3, 1), new(3.9f, 0, 0), true },
        { "sphere, off centre", new SphereCollider { Radius = 1, Center = new(2, 0, 0) }, new(0, 90, 0), Vector3.One, new(0, 0, -3.9f), true },
        { "capsule", new CapsuleCollider { Radius = 0.5f, Height = 4 }, default, Vector3.One, new(0, 2.9f, 0), true },
        { "capsule, above its cap", new CapsuleCollider { Radius = 0.5f, Height = 4 }, default, Vector3.One, new(0, 3.1f, 0), false },
        { "capsule, lying", new CapsuleCollider { Radius = 0.5f, Height = 4, Axis = 2 }, default, Vector3.One, new(0, 0, 2.9f), true },
        { "capsule, rotated", new CapsuleCollider { Radius = 0.5f, Height = 4 }, new(0, 0, 90), Vector3.One, new(2.9f, 0, 0), true },
        { "box", new BoxCollider { Size = new(4, 2, 1) }, default, Vector3.One, new(2.9f, 0, 0), true },
        { "box, past its corner", new BoxCollider { Size = new(4, 2, 1) }, default, Vector3.One, new(2.8f, 1.8f, 0), false },
        { "box, rotated", new BoxCollider { Size = new(4, 2, 1) }, new(0, 90, 0), Vector3.One, new(2.9f, 0, 0), false },
        { "box, scaled", new BoxCollider { Size = new(4, 2, 1) }, default, new(1, 1, 4), new(0, 0, 2.9f), true },
        { "inside a box", new BoxCollider { Size = new(40, 40, 40) }, default, Vector3.One, new(3, 0, 0), true },
    };

    /// <summary>
    /// The probe sphere has radius 1, so a case touches when the shape's surface is closer than 1
    /// to its centre. At (2.8, 1.8) the 4 by 2 box leaves a gap of 0.8 on both axes, or 1.13 across
    /// the corner, which misses. A sphere scaled by (1, 3, 1) takes the largest factor and reaches
    /// 3 in all directions. A capsule's Height includes its caps: 4 reaches 2 from the centre, so
    /// 2.9 touches and 3.1 does not.
    /// </summary>
    [Theory]
    [MemberData(nameof(Shapes), DisableDiscoveryEnumeration = true)]
    public void ShapesFollowTheirObjectsTransform(string name, Collider shape, Vector3 angles, Vector3 scale, Vector3 spherePosition, bool touches)
    {
        var probe = Add("shape", _blue, shape, default);
        probe.LocalAngles = angles;
        probe.LocalScale = scale;
        Add("sphere", _red, new SphereCollider { Radius = 1 }, spherePosition);
        _host.Step();
        // The comparison with 0 binds tighter than ==, so this reads as touches == (_calls.Count >
        // 0).
        Assert.True(touches == _calls.Count > 0, name);
    }

    [Theory]
    [InlineData(0, 2.9f, true)]
    [InlineData(0, 3.1f, false)]
    [InlineData(45, 3.3f, true)]
    [InlineData(45, 3.5f, false)]
    public void BoxesCollideWithRotatedBoxes(float angle, float at, bool touches)
    {
        Add("a", _red, new BoxCollider { Size = new(4, 1, 4) }, default);
        // Box a reaches 2 along X. Unrotated, b adds 1, for a limit of 3; turned by 45 degrees it
        // adds half its diagonal, 1.41, for a limit of 3.41.
        Add("b", _blue, new BoxCollider { Size = new(2, 1, 2) }, new(at, 0, 0)).LocalAngles = new(0, angle, 0);
        _host.Step();
        Assert.Equal(touches, _calls.Count > 0);
    }

    [Fact]
    public void ActivatingInsideBeginsAContactButDeactivatingRaisesNoEnd()
    {
        var zone = Add("zone", _blue, new SphereCollider { Radius = 3 }, default);
        var probe = Add("thing", _red, new SphereCollider(), default);
        probe.Active = false;
        _host.Step();
        Assert.Empty(_calls);
        probe.Active = true;
        _host.Step();
        // One begin logs two lines, one per probe. Deactivating adds none but forgets the contact,
        // so activating again brings the count to 4, and destroying the zone adds none either.
        Assert.Equal(2, _calls.Count);
        probe.Active = false;
        _host.Step();
        Assert.Equal(2, _calls.Count);
        probe.Active = true;
        _host.Step();
        Assert.Equal(4, _calls.Count);
        zone.Destroy();
        _host.Run(0.1f);
        Assert.Equal(4, _calls.Count);
    }

    [Fact]
    public void NearestContactIsRaisedFirstAndCanCancelTheRest()
    {
        // The player's centre is 0.5 from the near box and 0.58 from the far one. The far box is
        // added first, so raising contacts in the order of adding would fail.
        var far = Add("far", _blue, new BoxCollider { Size = new(4, 2, 1) }, new(2.5f, 0, 1));
        var near = Add("near", _blue, new BoxCollider { Size = new(4, 2, 1) }, new(-1.6f, 0, 1));
        // Runs inside near's callback, so a contact already found for this step must be dropped
        // once its partner is inactive.
        near.Contacted = _ => far.Active = false;
        var player = Add("player", _red, new SphereCollider { Radius = 1 }, new(0.2f, 0, 0));
        _host.Step();
        Assert.DoesNotContain("player+far", _calls);
        Assert.Contains("player+near", _calls);

        _calls.Clear();
        // No step runs between switching the player off and on, so the change of Active itself
        // must clear the old contact for near to be raised again.
        player.Active = false;
        far.Active = true;
        near.Contacted = null;
        player.Active = true;
        _host.Step();
        Assert.Equal(["player+near", "player+far"], _calls.Where(call => call.StartsWith("player", StringComparison.Ordinal)));
    }

    [Fact]
    public void SweptColliderHitsEverythingOnItsPathNearestFirst()
    {
        Add("second", _blue, new BoxCollider { Size = new(1, 1, 0.01f) }, new(0, 0, 6));
        // The bullet's radius of 0.1 plus 0.2 reaches 0.3 sideways: this one at 0.25 is hit, while
        // "beside" at 0.4 is missed.
        Add("first", _blue, new CapsuleCollider { Radius = 0.2f }, new(0.25f, 0, 3));
        Add("beside", _blue, new SphereCollider { Radius = 0.2f }, new(0.4f, 0, 4));
        Add("behind", _blue, new SphereCollider(), new(0, 0, -2));
        // The template needs an object that is not in a scene yet, hence Make and not Add.
        var prefab = new Template<Probe>(() => Make("bullet", _red, new SphereCollider { Radius = 0.1f, Swept = true }), "bullet");
        var bullet = prefab.Take(new Vector3(0, 0, 1))!;
        _host.Step(1 / 200f); // too short for a fixed step, but the bullet still moves
        // One step covers 9 units, far more than the 0.01 thickness of the second box, so testing
        // end positions alone would miss it. The next step stands still and raises the ends.
        bullet.LocalPosition = new(0, 0, 10);
        _host.Step();
        _host.Step();
        // Order sorts the calls, so this shows which were made; the comparison of indexes below
        // shows that the nearer one came first.
        Assert.Equal(
            ["bullet+first", "bullet+second", "bullet-first", "bullet-second"],
            _calls.Where(call => call.StartsWith("bullet", StringComparison.Ordinal)).Order());
        Assert.True(_calls.IndexOf("bullet+first") < _calls.IndexOf("bullet+second"));
    }

    [Fact]
    public void OwnerReceivesTheContactsOfChildColliders()
    {
        var whole = Add("whole", _blue, null, default);
        // The collider sits on a child, but its Owner is the parent, which has no shape of its own
        // and must still get the callback.
        whole.Add(new SceneObject { Components = [new SphereCollider { Radius = 2, Owner = whole }] });
        var other = Add("other", _red, new SphereCollider(), default);
        Probe? found = null;
        other.Contacted = contact => contact.Is(out found);
        _host.Step();
        Assert.Same(whole, found);
        Assert.Contains("whole+other", _calls);
    }

    [Fact]
    public void QueriesReturnNearestFirstAndSkipInactiveColliders()
    {
        var near = Add("near", _blue, new SphereCollider(), new(0, 0, 2));
        var far = Add("far", _blue, new BoxCollider(), new(0, 0, 5));
        Add("grey", _grey, new SphereCollider(), new(0, 0, 1));
        var found = new List<Collider>();
        Contacts.Overlap(Capsule.Sphere(default, 10), _red | _blue, found);
        // The grey sphere is the nearest of the three and is left out by the layer mask.
        Assert.Equal([near, far], found.Select(collider => collider.Owner));

        Assert.True(Contacts.Sweep(Capsule.Sphere(default, 0.1f), Vector3.UnitZ, 10, _blue, out var first));
        Assert.Same(near, first.Other.Owner);
        Assert.Equal(1.5f, first.Point.Z, 0.01f);
        // The swept sphere touches after 2 - 0.5 - 0.1 = 1.4 units, so a length of 1.3 falls
        // short.
        Assert.False(Contacts.Sweep(Capsule.Sphere(default, 0.1f), Vector3.UnitZ, 1.3f, _blue, out _));
        // A sweep of zero length still reports a collider that it starts in.
        Assert.True(Contacts.Sweep(Capsule.Sphere(new(0, 0, 5), 0.1f), Vector3.UnitZ, 0, _blue, out first));
        Assert.Same(far, first.Other.Owner);

        near.Active = false;
        // The list still holds two colliders from the first query, so Overlap must replace its
        // contents and not append.
        Contacts.Overlap(Capsule.Sphere(default, 10), _blue, found);
        Assert.Equal([far], found.Select(collider => collider.Owner));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void PickReturnsTheNearestCollider(float orthographicHeight)
    {
        var camera = Scenes.Add(new Camera { LocalPosition = new(3, 1, -10), LocalAngles = new(5, -15, 0), OrthographicHeight = orthographicHeight });
        var near = Add("near", _blue, new BoxCollider { Size = new(1, 1, 0.1f) }, default);
        var far = Add("far", _blue, new BoxCollider { Size = new(3, 3, 0.1f) }, new(0, 0, 1));
        Assert.Same(near, Contacts.Pick(camera, camera.ToScreen(default), _blue)?.Owner);
        // The point is outside the near box, which ends at 0.5, and inside the far one, which ends
        // at 1.5; 1.7 below misses both.
        Assert.Same(far, Contacts.Pick(camera, camera.ToScreen(new(1.3f, 1.3f, 1)), _blue)?.Owner);
        Assert.Null(Contacts.Pick(camera, camera.ToScreen(new(1.7f, 0, 1)), _blue));
    }

    private Probe Add(string name, Layer layer, Collider? shape, Vector3 at)
    {
        var probe = Make(name, layer, shape);
        // The position is set before the object joins the scene, so no contact can arise at the
        // origin.
        probe.LocalPosition = at;
        return Scenes.Add(probe);
    }

    private Probe Make(string name, Layer layer, Collider? shape)
    {
        var probe = new Probe(_calls) { Name = name, Layer = layer };
        if (shape != null)
        {
            probe.Add(shape);
        }

        return probe;
    }

    private sealed class Probe(List<string> calls) : SceneObject
    {
        public Action<Contact>? Contacted { get; set; }

        protected override void OnContact(Contact contact)
        {
            // Logs before invoking Contacted, so the line is kept even if the handler deactivates
            // a partner.
            calls.Add($"{Name}+{contact.Other.Owner.Name}");
            Contacted?.Invoke(contact);
        }

        protected override void OnContactEnded(Contact contact) => calls.Add($"{Name}-{contact.Other.Owner.Name}");
    }

    private sealed class Listener(List<string> calls) : Component
    {
        protected override void OnContact(Contact contact) => calls.Add($"listener+{contact.Other.Owner.Name}");

        protected override void OnContactEnded(Contact contact) => calls.Add($"listener-{contact.Other.Owner.Name}");
    }
}
