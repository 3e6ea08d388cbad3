using System.Numerics;
using Engine;

namespace Game;

/// <summary>What is thrown for a currency.</summary>
public sealed class Currency3DParticleRigidbodyConfig
{
    public CurrencyType CurrencyType = CurrencyType.None;

    /// <summary>Holds the currency's model.</summary>
    public required LooseBody Rigidbody;

    /// <summary>Of the whole, when it leaves play.</summary>
    public Vector3 EndScale = Vector3.One;
}
