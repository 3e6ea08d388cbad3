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

    private int _reviveCount;

    public static ReviveController Current => _current.Value;

    /// <summary>Price of the revive on offer, in diamonds.</summary>
    public int Price { get; private set; }

    private static ReviveConfig Config => ReviveConfig.Current;

    /// <summary>A revive counts as used from here on, also if the player declines it.</summary>
    /// <returns>False if none is left.</returns>
    public bool TryOffer()
    {
        if (_reviveCount >= Config.MaxReviveCount)
        {
            return false;
        }

        Price = Config.GetRevivePrice(_reviveCount++);
        return true;
    }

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
        crowd.IncreaseWarriorCount(Config.ExtraWarriorCount, Config.ExtraWarriorLevel);
        game.PlayerManager.Bump(Config.BumpDistance);
        game.ContinueGame();
    }
}
