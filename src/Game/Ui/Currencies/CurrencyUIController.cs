using System.Numerics;

namespace Game;

/// <summary>Shows money flying to its counter. It credits nothing.</summary>
public sealed class CurrencyUIController
{
    public void CollectViaParticle(
        CurrencyType currencyType, float amount, Vector3 sourcePosition, CurrencyParticleType particleType, float delay, Action? onComplete) =>
        onComplete?.Invoke();
}
