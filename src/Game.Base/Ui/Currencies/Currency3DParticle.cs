/*
 * Throws a model of a currency, shrinks it while it moves and then returns to the pool, telling
 * its owner at that moment. The constructor builds one inactive body for each supported currency,
 * so that a pooled instance can be reused for another currency. Init selects the body and Throw
 * launches it; the end of the scale tween calls Return, and OnReturnedToPool reports the exit and
 * clears the state for the next use.
 */
using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A coin, diamond or key that is thrown onto the road before it flies to its counter.</summary>
public sealed class Currency3DParticle : SceneObject, IPoolable
{
    private const float EndScale = 0.6f, MaxSpin = 400;

    private readonly Currency3DParticleRigidbodyConfig[] _rigidbodyConfigs;
    private readonly Action _return;
    private DebrisBody? _rigidbody;
    private Action<Currency3DParticle>? _onExitDelegate;
    private Tween _scaleTween;

    public Currency3DParticle()
    {
        // Kept in a field so that a throw does not allocate a new delegate for its tween.
        _return = Return;
        _rigidbodyConfigs =
        [
            CreateBody(CurrencyType.Coin, "coin"), CreateBody(CurrencyType.Diamond, "diamond"),
            CreateBody(CurrencyType.CommonKey, "key_common"), CreateBody(CurrencyType.RareKey, "key_rare"),
        ];
    }

    public static Template<Currency3DParticle> Template { get; } = new(static () => new Currency3DParticle());

    public float Value { get; private set; } = 1;

    public CurrencyType CurrencyType { get; private set; } = CurrencyType.None;

    /// <param name="onExitDelegate">Called exactly once, when the particle returns to its pool for any reason.</param>
    public void Init(CurrencyType currencyType, float value, Action<Currency3DParticle> onExitDelegate)
    {
        (CurrencyType, Value, _onExitDelegate) = (currencyType, value, onExitDelegate);
        foreach (var config in _rigidbodyConfigs)
        {
            if (config.CurrencyType == currencyType)
            {
                Throw(config);
                return;
            }
        }

        // No body exists for this currency. Returning at once still runs the exit delegate, so an
        // owner that counts exits is not left waiting.
        Return();
    }

    /// <summary>
    /// The body moves away from this object during the throw, so its own position is the visible
    /// one.
    /// </summary>
    public Vector3 GetCurrencyModelPosition() => (_rigidbody?.Object ?? this).WorldPosition;

    /// <summary>
    /// Throw uses this as a velocity: up to 6 either way on X and Z, and 3 to 3.96 on Y.
    /// </summary>
    public static Vector3 GetInitialForce() =>
        new(Rng.Shared.Range(-6, 6), Rng.Shared.Range(3, 3.96f), Rng.Shared.Range(-6, 6));

    public void OnReturnedToPool()
    {
        // The delegate runs before the reset below because it may ask for the model's position,
        // which needs _rigidbody. The field is emptied first, so a nested return cannot call it
        // twice.
        var onExit = _onExitDelegate;
        _onExitDelegate = null;
        onExit?.Invoke(this);
        // After an early return, a tween left running would send the particle back again during
        // its next use.
        _scaleTween.Kill();
        CurrencyType = CurrencyType.None;
        if (_rigidbody != null)
        {
            _rigidbody.Object.Active = false;
            _rigidbody = null;
        }
    }

    private Currency3DParticleRigidbodyConfig CreateBody(CurrencyType currencyType, string model)
    {
        var body = new DebrisBody { FloorHeight = 0.1f };
        Add(new SceneObject { Name = model, Active = false, Components = [new ModelView { Model = Assets.Get<Model>(model) }, body] });
        return new() { CurrencyType = currencyType, Rigidbody = body, EndScale = new(EndScale) };
    }

    private void Throw(Currency3DParticleRigidbodyConfig config)
    {
        _rigidbody = config.Rigidbody;
        // A reused particle still has the end scale and body position of its last throw.
        LocalScale = Vector3.One;
        _rigidbody.Object.LocalPosition = Vector3.Zero;
        _rigidbody.Object.Active = true;
        _rigidbody.Velocity = GetInitialForce();
        _rigidbody.AngularVelocity = Rng.Shared.InUnitSphere() * MaxSpin;
        _scaleTween = ScaleTo(config.EndScale, Rng.Shared.Range(0.75f, 1.25f)).OnComplete(_return);
    }
}
