using System.Numerics;

namespace Game.Data;

/// <summary>Credited currency that should be seen flying to its counter.</summary>
/// <param name="From">A canvas or world position, depending on the particle type.</param>
/// <param name="Delay">In seconds.</param>
public readonly record struct CollectedCurrency(CurrencyType CurrencyType, float Amount, Vector3 From, CurrencyParticleType ParticleType, float Delay = 0);
