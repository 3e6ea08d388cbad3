using Game.Data;

namespace Game.Champions;

public sealed class ChampionsRemoteData
{
    public bool IsActive;

    /// <summary>Entry i is the progress at which slot i opens.</summary>
    public List<TimeLineEraPair> ChampionSlotUnlockTimes = [new(1, 1, 1), new(2, 1, 1), new(3, 1, 1)];

    /// <summary>Diamonds per missing token.</summary>
    [ValidRange(0, 1e6)] public float UnlockTokenDiamondExchangeRate = 10, UpgradeTokenDiamondExchangeRate = 5;

    /// <summary>Diamonds for opening the second slot early.</summary>
    public float SecondSlotUnlockPrice = 1500;
    public List<ChampionUnlockPriceData> ChampionUnlockPrices =
    [
        Unlock(ChampionType.Viking, 30), Unlock(ChampionType.Archer, 50), Unlock(ChampionType.Cowboy, 80), Unlock(ChampionType.Magician, 120),
        Unlock(ChampionType.Jungle, 160), Unlock(ChampionType.Egypt, 200), Unlock(ChampionType.Mafia, 250), Unlock(ChampionType.Ninja, 300),
        Unlock(ChampionType.Futuristic, 350), Unlock(ChampionType.Pirate, 400), Unlock(ChampionType.Robot, 450), Unlock(ChampionType.Ice, 500),
        Unlock(ChampionType.Space, 600),
    ];

    public List<ChampionLevelUpPrice> ChampionLevelUpPrices =
    [
        Step(10, 5), Step(10, 5), Step(15, 8), Step(20, 10), Step(25, 12), Step(30, 15), Step(40, 20),
        Step(50, 25), Step(60, 30), Step(75, 35), Step(90, 40), Step(110, 50), Step(130, 60), Step(150, 70),
    ];

    /// <summary>True if the last slot opens with the season pass instead of by progress.</summary>
    public bool IsPremiumSlotActive;

    private static ChampionUnlockPriceData Unlock(ChampionType type, float tokens) => new() { ChampionType = type, Value = tokens };

    private static ChampionLevelUpPrice Step(float shards, float tokens) => new() { ChampionShardAmount = shards, UpgradeTokenAmount = tokens };
}
