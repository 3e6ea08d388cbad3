using System.Numerics;

namespace Game;

/// <summary>Money found on the road: credited at once, then shown flying to its counter.</summary>
public static class RunRewards
{
    /// <returns>What was credited, with the income multiplier.</returns>
    public static float Earn(CurrencyType currencyType, float amount, Vector3 from, CurrencyParticleType particleType, float delay = 0)
    {
        float credited = CurrencyManager.Instance.IncreaseCurrency(
            new CurrencyOperationData(currencyType, amount, GameMode.MainGame, CurrencyActionSource.InLevel));
        if (currencyType is CurrencyType.Coin or CurrencyType.Diamond)
        {
            (currencyType == CurrencyType.Coin ? RunEffects.Current.Coins : RunEffects.Current.Diamond).Take(from);
        }

        UIManager.Instance.CurrencyUIController.CollectViaParticle(currencyType, credited, from, particleType, delay, null);
        return credited;
    }
}
