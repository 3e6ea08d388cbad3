using Engine;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>What a block of the end wall pays. Diamonds and many coins stand on top of it, to be seen from afar.</summary>
public sealed class HexagonPrize : SceneObject
{
    private readonly ModelView _model = new();
    private int _paidDiamonds;

    public HexagonPrize()
    {
        Name = "Prize";
        LocalPosition = new(0, 2.1f, 0.55f);
        Active = false;
        Components = [_model];
    }

    public WallLane Lane { get; private set; } = WallLane.Plain;

    /// <summary>What it has paid, before the player's income.</summary>
    public float PaidCoins { get; private set; }

    /// <summary>Before the player's income.</summary>
    public float Coins { get; private set; }

    public int Diamonds { get; private set; }

    /// <summary>True in a tougher lane with more coins or with diamonds.</summary>
    public bool IsRich { get; private set; }

    public void Fill(WallLane lane, float coins, bool holdsDiamonds)
    {
        Lane = lane;
        Coins = MathF.Round(coins);
        Diamonds = holdsDiamonds ? lane.Diamonds : 0;
        IsRich = Diamonds > 0 || lane.IsGolden;
        if (IsRich)
        {
            Show(Diamonds > 0 ? "diamond" : "coin", size: Diamonds > 0 ? 1 : 1.25f);
        }
    }

    /// <summary>For a block that no run of the era has reached: multiplies the coins, and shows them where no diamond stands.</summary>
    public void Enrich(float factor)
    {
        Multiply(factor);
        if (Diamonds == 0)
        {
            Show("coin_stack", size: 1);
        }
    }

    public void Multiply(float factor) => Coins = MathF.Round(Coins * factor);

    /// <summary>What breaking a part of the block pays. Nobody chooses diamonds in vain: the first hits bring one.</summary>
    public int CountDiamonds(float brokenShare) => (int)MathF.Ceiling(Diamonds * brokenShare);

    /// <summary>Pays for a part of the block, in whole coins and diamonds. Breaking the rest later brings the rest.</summary>
    public void EarnPart(float brokenShare)
    {
        EarnCoins(MathF.Floor(Coins * brokenShare));
        EarnDiamonds(CountDiamonds(brokenShare));
    }

    /// <summary>Pays coins ahead of what breaking more of the block would bring.</summary>
    /// <param name="coins">With the player's income.</param>
    public void Advance(float coins) => EarnCoins(PaidCoins + coins / CurrencyManager.Instance.GetIncomeMultiplier(CurrencyType.Coin));

    public void EarnAll()
    {
        Active = false;
        if (Diamonds > 0)
        {
            EarnDiamonds(Diamonds);
            RollDoubleDiamonds();
        }

        EarnCoins(Coins);
    }

    private void Show(string model, float size)
    {
        Active = true;
        _model.Model = Assets.Get<Model>(model);
        LocalScale = new(size);
    }

    /// <param name="total">All that the block has earned so far, before the player's income.</param>
    private void EarnCoins(float total)
    {
        float unpaid = total - PaidCoins;
        if (unpaid <= 0)
        {
            return;
        }

        PaidCoins = total;
        float coins = RunRewards.Grant(CurrencyType.Coin, unpaid, RunRewards.RandomPointAbove(Parent!), CurrencyParticleType.WorldPositionMultiple3D);
        if (GameManager.Instance.PlayerManager?.Statistics is { } run)
        {
            run.CoinsFromWall += coins;
        }
    }

    /// <param name="total">All that the block has earned so far.</param>
    private void EarnDiamonds(int total)
    {
        if (total > _paidDiamonds)
        {
            RunRewards.Grant(CurrencyType.Diamond, total - _paidDiamonds, WorldPosition, CurrencyParticleType.WorldPositionSingle3D);
            _paidDiamonds = total;
        }
    }

    private void RollDoubleDiamonds()
    {
        if (StatsCalculator.Instance.RollChance(StatType.DiamondDoubleDropChance))
        {
            RunRewards.Grant(CurrencyType.Diamond, Diamonds, WorldPosition, CurrencyParticleType.WorldPositionSingle3D);
            RunFloatingTexts.ShowDoubled(WorldPosition);
        }
    }
}
