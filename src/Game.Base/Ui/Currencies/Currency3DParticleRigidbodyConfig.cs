using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>The physics body thrown for one currency.</summary>
public sealed class Currency3DParticleRigidbodyConfig
{
    public CurrencyType CurrencyType = CurrencyType.None;

    /// <summary>Its object also holds the currency's model.</summary>
    public required DebrisBody Rigidbody;

    /// <summary>Scale of the whole particle at the end of its life.</summary>
    public Vector3 EndScale = Vector3.One;
}
