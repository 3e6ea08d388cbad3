using Engine;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Makes each heap of coins on the road worth the same share of what the run will probably pay. That multiplies in the course of an era, and
/// with every purchase. On the way, the heaps follow the crowd's strength: one that has gathered nobody finds little.
/// </summary>
public sealed class RoadCoins : Component
{
    /// <summary>What a run usually breaks, compared with what the crowd that sets out would shoot away in a second.</summary>
    private const float UsualStrength = 16;

    /// <summary>New players break less than this, and hardly steer yet.</summary>
    private const float FirstEraShare = 0.5f;

    /// <summary>How much a heap gains with the crowd's strength, as an exponent.</summary>
    private const float GrowthExponent = 0.5f;

    private const float SecondsPerLook = 0.25f;

    private readonly List<ICoinHolder> _holders = [];
    private float _usualPower, _usualValue, _value;
    private float _secondsToLook;

    public void Init()
    {
        PlayerManager.OnPlayerIdleUpgraded += Share;
        Share();
    }

    /// <summary>Call when the crowd that sets out may have become stronger.</summary>
    public void Share()
    {
        if (GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType != CurrencyType.Coin)
        {
            return;
        }

        _holders.Clear();
        Object.FindAllInTree(_holders, includeInactive: true);
        _usualPower = LevelData.Current.IsTutorialLevel() ? 0 : CrowdPower.Calculate();
        _usualValue = _usualPower > 0 ? GetHeapWorth(_usualPower) / GetUsualHeap() : 1;
        float before = _value;
        Follow();
        if (_value < before) // the whole wall would fall already, and better time machines let the crowd that sets out look small
        {
            _usualValue *= before / _value;
            Follow();
        }
    }

    protected override void Update()
    {
        _secondsToLook -= Time.Delta;
        if (_secondsToLook <= 0)
        {
            _secondsToLook = SecondsPerLook;
            Follow();
        }
    }

    protected override void OnDestroyed() => PlayerManager.OnPlayerIdleUpgraded -= Share;

    private static float GetHeapWorth(float power)
    {
        float share = GameContent.Current.Balance.RoadCoinShare * (GameplayRuntimeConfig.Instance.CurrentEra.Number == 1 ? FirstEraShare : 1);
        return share * ForecastPay(UsualStrength * power * Hexagon.HealthShare);
    }

    /// <summary>Before the player's income. The richest lanes count, because most players choose them as long as they can.</summary>
    private static float ForecastPay(float strength)
    {
        float coins = 0;
        foreach (var layer in HexagonLevelEndController.Current!.Layers)
        {
            float health = layer.Hexagons.Min(static block => block.InitialHealth);
            coins += Math.Clamp(strength / health, 0, 1) * layer.Hexagons.Max(static block => block.Prize.Coins);
            strength -= health;
        }

        return coins;
    }

    private void Follow()
    {
        if (LevelManager.Instance.CurrentLevel?.Player is not { IsKilled: false, SectionType: SectionType.Shooter } player)
        {
            return;
        }

        float growth = _usualPower > 0 ? CrowdPower.CalculateCurrent(player) / _usualPower : 1;
        _value = _usualValue * MathF.Pow(growth, GrowthExponent);
        foreach (var holder in _holders)
        {
            holder.SetCoinValue(_value);
        }
    }

    private float GetUsualHeap() =>
        MathF.Max(1, _holders.OfType<CoinStack>().Select(static heap => (float)heap.FileAmount).DefaultIfEmpty().Average());
}
