using System.Numerics;
using Engine;

namespace Game;

/// <summary>Money found on the road: credited at once, then shown flying to its counter.</summary>
public static class RunRewards
{
    /// <summary>Where rewards start to fly: somewhere above what paid them.</summary>
    public static Vector3 PlaceAbove(SceneObject thing) =>
        thing.WorldPosition + new Vector3(Dice.Shared.Between(-0.1f, 0.1f), Dice.Shared.Between(2, 3), Dice.Shared.Between(-0.1f, 0.1f));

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
