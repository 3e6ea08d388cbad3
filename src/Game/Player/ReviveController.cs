using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Player;

/// <summary>Offers and sells the revives of the current application session.</summary>
public sealed class ReviveController
{
    /// <summary>Includes the revives that the player declined.</summary>
    public int ReviveCount { get; private set; }

    /// <summary>Price of the revive on offer, in diamonds.</summary>
    public int Price { get; private set; }

    /// <summary>Of the warriors on offer. It grows with the crowd's, so that they can turn the fight late in the game, too.</summary>
    public static int WarriorLevel => GameManager.Instance.PlayerManager!.GetWarriorSpawnLevel() + Config.ExtraWarriorIndex;

    private static ReviveConfig Config => ReviveConfig.Current;

    /// <returns>False if none is left.</returns>
    public bool TryOffer()
    {
        if (ReviveCount >= Config.MaxReviveCount)
        {
            return false;
        }

        Price = Config.GetRevivePrice(ReviveCount);
        ReviveCount++;
        return true;
    }

    public void Reset() => ReviveCount = 0;

    /// <summary>Pays for the revive on offer and resumes the run.</summary>
    public bool TryBuy()
    {
        if (!CurrencyType.Diamond.CanPay(Price))
        {
            return false;
        }

        RewardGranter.Grant(() =>
        {
            CurrencyManager.Instance.DecreaseCurrency(new(CurrencyType.Diamond, Price, GameMode.MainGame, CurrencyActionSource.InLevel));
            OmbreluxLogger.Current.DiamondSpent("revive", Price);
            Revive();
        });
        return true;
    }

    /// <summary>Adds warriors, pushes the crowd back from the obstacle and resumes the run.</summary>
    private static void Revive()
    {
        var game = GameManager.Instance;
        var crowd = game.PlayerManager!.GetCrowdController();
        crowd.IncreaseWarriorCount(Config.ExtraWarriorCount, WarriorLevel);
        game.PlayerManager.Bump(Config.BumpDistance);
        game.ContinueGame();
    }
}
