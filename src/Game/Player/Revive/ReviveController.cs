using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Player;

/// <summary>Offers and sells the revives of the current application session.</summary>
public sealed class ReviveController
{
    private static readonly PerHost<ReviveController> _current = new(static () => new ReviveController());

    /// <summary>How many the player has bought. Those that he declined don't make the next one dearer.</summary>
    private int _reviveCount;

    public static ReviveController Current => _current.Value;

    public bool IsAnyLeft => _reviveCount < Config.MaxReviveCount;

    /// <summary>Price of the next revive, in diamonds.</summary>
    public int Price => Config.GetRevivePrice(_reviveCount);

    private static ReviveConfig Config => ReviveConfig.Current;

    /// <summary>Pays for a revive and resumes the run.</summary>
    public bool TryBuy()
    {
        int price = Price;
        if (!CurrencyType.Diamond.CanPay(price))
        {
            return false;
        }

        RewardGranter.Grant(() =>
        {
            CurrencyType.Diamond.Pay(price, GameMode.MainGame, CurrencyActionSource.InLevel);
            OmbreluxLogger.Current.DiamondSpent("revive", price);
            _reviveCount++;
            Revive();
        });
        return true;
    }

    /// <summary>Adds warriors, pushes the crowd back from the obstacle and resumes the run.</summary>
    private static void Revive()
    {
        var game = GameManager.Instance;
        var crowd = game.PlayerManager!.GetCrowdController();
        crowd.IncreaseWarriorCount(Config.ExtraWarriorCount, Config.ExtraWarriorLevel);
        game.PlayerManager.Bump(Config.BumpDistance);
        game.ContinueGame();
    }
}

/// <summary>Price and benefits of a revive.</summary>
[Table]
public sealed class ReviveConfig
{
    public int ExtraWarriorCount = 5;
    public int ExtraWarriorLevel = 3;

    /// <summary>Limit per application session.</summary>
    public int MaxReviveCount = 1;

    /// <summary>Seconds that the player has to decide.</summary>
    public int ReviveClickableDuration = 5;
    public float BumpDistance = 5;
    public List<IncreaseByLevelData> RevivePriceIncreaseConfig = [];

    public static ReviveConfig Current => Tables.Get<ReviveConfig>("player/revive");

    /// <param name="reviveCount">Number of revives used so far.</param>
    public int GetRevivePrice(int reviveCount) =>
        (int)IncreaseByLevelData.GetCumulativeValue(RevivePriceIncreaseConfig, reviveCount + 1, returnLastValueWhenMissing: true);
}
