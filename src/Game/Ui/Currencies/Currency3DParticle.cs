/*
 * Carries one inactive body per supported currency and shows the matching one while in play. Init
 * picks the body, throws it with a random push and spin, and starts a shrinking tween whose end
 * returns the particle. OnReturnedToPool then reports to the caller and clears the state that the
 * next Init relies on.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A coin, diamond or key that is thrown out on the road, before it flies to its counter.</summary>
public sealed class Currency3DParticle : SceneObject, IPoolable
{
    private const float EndScale = 0.6f, FastestSpin = 400;

    private static readonly (CurrencyType Currency, string Model)[] _rigidbodyConfigs =
    [
        (CurrencyType.Coin, "coin"), (CurrencyType.Diamond, "diamond"), (CurrencyType.CommonKey, "key_common"), (CurrencyType.RareKey, "key_rare"),
    ];

    /// <summary>
    /// Same order as _rigidbodyConfigs: Init matches the two by index.
    /// </summary>
    private readonly SceneObject[] _bodies;
    private SceneObject? _rigidbody;
    private Action<Currency3DParticle>? _onExitDelegate;
    private Tween _scaleTween;

    public Currency3DParticle()
    {
        _bodies = Array.ConvertAll(_rigidbodyConfigs, static config => new SceneObject
        {
            Name = config.Model,
            Active = false,
            Components = [new ModelView { Model = Assets.Get<Model>(config.Model) }, new LooseBody { Floor = 0.1f }],
        });
        foreach (var body in _bodies)
        {
            Add(body);
        }
    }

    public static Template<Currency3DParticle> Template { get; } = new(static () => new Currency3DParticle());

    public float Value { get; private set; } = 1;

    public CurrencyType CurrencyType { get; private set; } = CurrencyType.None;

    /// <param name="onExitDelegate">Called once when it leaves play, however that comes.</param>
    public void Init(CurrencyType currencyType, float value, Action<Currency3DParticle> onExitDelegate)
    {
        (CurrencyType, Value, _onExitDelegate) = (currencyType, value, onExitDelegate);
        for (int i = 0; i < _bodies.Length; i++)
        {
            // Without a match the old value stays, so _rigidbody must be null on entry;
            // OnReturnedToPool sees to that.
            _rigidbody = _rigidbodyConfigs[i].Currency == currencyType ? _bodies[i] : _rigidbody;
        }

        // A currency without a model goes straight back, so the caller's delegate can run before
        // Init returns.
        if (_rigidbody == null)
        {
            Return();
            return;
        }

        LocalScale = Vector3.One;
        _rigidbody.LocalPosition = Vector3.Zero;
        _rigidbody.Active = true;
        var body = _rigidbody.Get<LooseBody>();
        body.Sleep();
        body.Push(GetInitialForce());
        body.Spin = Dice.Shared.InSphere() * FastestSpin;
        // The random length of this tween, 0.75 to 1.25 seconds, is also how long the particle
        // stays in play.
        _scaleTween = ScaleTo(EndScale, Dice.Shared.Between(0.75f, 1.25f)).OnComplete(Return);
    }

    /// <summary>
    /// The body moves away from the particle's own origin, so its position is the one that counts.
    /// </summary>
    public Vector3 GetCurrencyModelPosition() => (_rigidbody ?? this).WorldPosition;

    public static Vector3 GetInitialForce() =>
        new(Dice.Shared.Between(-6, 6), Dice.Shared.Between(3, 3.96f), Dice.Shared.Between(-6, 6));

    public void OnReturnedToPool()
    {
        // The delegate is cleared before the call so that it can't run twice, and called before
        // the reset so that it can still read the currency type and the body's position.
        var onExit = _onExitDelegate;
        _onExitDelegate = null;
        onExit?.Invoke(this);
        _scaleTween.Kill();
        CurrencyType = CurrencyType.None;
        if (_rigidbody != null)
        {
            _rigidbody.Active = false;
            _rigidbody = null;
        }
    }
}
