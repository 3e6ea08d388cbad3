using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>Builds every timeline's eras from the era table and the balance table.</summary>
internal sealed class EraBuilder(BalanceTable balance, List<GameContent.TimelineRow> rows, List<List<EraType>> encores)
{
    private const int LevelsPerModel = 3;
    private const int MachineLevels = 100; // more than any crowd's fire gives

    private readonly EraDifficultyConfig _standard = new(
        EraDifficultyType.Standard,
        isLastWarriorInvincible: false,
        CurrencyType.Coin,
        new StandardLevelGoalController(),
        new HexagonLevelEndController(),
        new StandardTimelineElementTweenController(),
        new StandardLevelSpawnableOverrider());

    private readonly EraDifficultyConfig _hard = new(
        EraDifficultyType.Hard,
        isLastWarriorInvincible: true,
        CurrencyType.Diamond,
        new HardLevelGoalController(),
        new EnemyWaveLevelEndController(),
        new HardTimelineElementTweenController(),
        new HardLevelSpawnableOverrider());

    private readonly List<GameContent.EraRow> _eras = [.. rows.SelectMany(static row => row.Eras)];

    public List<Timeline> Build() => [.. Enumerable.Range(0, rows.Count).Select(timeline => Build(timeline, static row => row, static factors => factors))];

    /// <summary>
    /// Builds a repetition of the last timeline: its numbers, made harder, with the looks and roads of other eras.
    /// </summary>
    /// <param name="repetition">1 for the first one.</param>
    public Timeline BuildRepetition(int repetition)
    {
        var eras = rows[^1].Eras;
        var types = encores.Count == 0 ? eras.ConvertAll(static row => row.Type) : encores[(repetition - 1) % encores.Count];
        int plays = Math.Min(repetition, balance.HardestTimeline - rows.Count) + 1;
        return Build(
            rows.Count - 1 + repetition,
            row => _eras.Find(other => other.Type == types[eras.IndexOf(row)] && other.IsHard == row.IsHard) ?? row,
            factors => factors.Grow(balance.RepeatGrowth, 2).Grow(balance.LateGrowth, plays / 2f));
    }

    /// <param name="index">Beyond the last timeline for its repetitions.</param>
    /// <param name="pickLook">Gives the era whose look and roads take this one's place.</param>
    private Timeline Build(int index, Func<GameContent.EraRow, GameContent.EraRow> pickLook, Func<EraFactors, EraFactors> grow)
    {
        var timeline = new Timeline();
        var eras = rows.GetItemInRange(index).Eras;
        foreach (var (eraIndex, row) in eras.Index())
        {
            var factors = grow(GetFactors(row));
            timeline.Eras.Add(Build(pickLook(row), _eras.IndexOf(row) + 1, factors, index, eraIndex, isLast: eraIndex == eras.Count - 1));
        }

        return timeline;
    }

    private float GetScale(int number) => MathF.Pow(balance.ScalePerEra, number - 1);

    private Era Build(GameContent.EraRow row, int number, EraFactors factors, int timeline, int eraIndex, bool isLast)
    {
        float scale = GetScale(number);
        int ownNumber = _eras.IndexOf(row) + 1;
        float coinScale = MathF.Pow(balance.CoinsPerEra, rows.GetItemInRange(timeline).Eras.Take(eraIndex).Count(static before => !before.IsHard));
        int wallLayers = number == 1 ? balance.FirstEraHexLayers : balance.HexLayers.GetItemInRange(eraIndex) + balance.ExtraHexLayersByTimeline.GetItemInRange(timeline);
        int levels = row.IsHard ? balance.HardLevels : ownNumber == 1 ? balance.FirstEraLevels : balance.StandardLevels;
        return new Era
        {
            EraName = row.Name,
            EraType = row.Type,
            Number = number,
            EraDifficulty = row.IsHard ? _hard : _standard,
            Theme = row.Theme,
            DiamondReward = isLast ? balance.LastEraDiamondReward : row.IsHard ? balance.HardDiamondReward : balance.DiamondReward,
            CommonKeyReward = isLast ? balance.LastEraCommonKeyReward : balance.CommonKeyReward,
            RareKeyReward = isLast ? balance.LastEraRareKeyReward : balance.RareKeyReward,
            RankXpReward = balance.RankXpReward,
            EnemyHealthFactor = factors.Enemies,
            BorrowedEnemyFactor = row.IsHard ? 1 : GetToughness(row) / GetToughness(_eras[number - 1]),
            LevelScale = scale / GetScale(ownNumber),
            GateScale = factors.Gates,
            HumanLevel = factors.HumanLevel,
            CoinScale = coinScale * scale / GetScale(ownNumber),
            DiamondOreHealth = balance.DiamondOreHealth * scale,
            FrozenCommonKeyHealth = balance.FrozenCommonKeyHealth * scale,
            FrozenRareKeyHealth = balance.FrozenRareKeyHealth * scale,
            LevelEndHexData = BuildHexagons(row, number, wallLayers, scale, factors, coinScale),
            WarriorTypeData = BuildWarriors(row.Theme.Warriors, row.Theme.Skins, row.Theme.Weapons, scale),
            LevelEndEnemyWarriorData = BuildWarriors(row.Theme.Enemies, [Color.White], row.Theme.Weapons, scale),
            IdlePanelData = BuildUpgrades(row.IsHard, row.IsHard ? 1 : factors.Prices * scale * coinScale),
            TimeMachineData = new TimeMachineData
            {
                TimeMachineThresholdsForWarriorCount = number == 1
                    ? [.. balance.FirstEraTimeMachineCountThresholds]
                    : [.. Scale(balance.TimeMachineCountThresholds, scale * factors.Gains)],
                TimeMachineThresholdsForWarriorLevel = [.. Enumerable.Repeat(1f, factors.HumanLevel), .. Scale(GetLevelThresholds(), scale * factors.Gains * factors.Levels)],
            },
            GateData = new GateData
            {
                dividers = balance.GateDividers.ToDictionary(static pair => pair.Key, pair => pair.Value * factors.Gates),
                GatePoleMesh = row.Theme.GatePoles,
            },
            LevelSettings = new LevelSettings
            {
                sortedLevels = [.. Enumerable.Range(1, levels)],
                randomLevels =
                [
                    .. Enumerable.Range(levels + 1, row.IsHard ? 0 : balance.ExtraLevels),
                    .. Enumerable.Range(levels - balance.RepeatedLevels + 1, balance.RepeatedLevels),
                ],
            },
        };
    }

    /// <summary>How much health the era's own enemies gain from its scale and factor, for each point of its crowds' damage.</summary>
    private float GetToughness(GameContent.EraRow row)
    {
        var factors = GetFactors(row);
        return factors.Enemies * GetScale(_eras.IndexOf(row) + 1) / factors.Crowd;
    }

    private EraFactors GetFactors(GameContent.EraRow row) => balance.EraFactors.GetValueOrDefault(row.Type) ?? new EraFactors();

    private IEnumerable<int> GetLevelThresholds()
    {
        var listed = balance.TimeMachineLevelThresholds;
        return listed.Concat(Enumerable.Range(listed.Count + 1, MachineLevels - listed.Count)
            .Select(level => (int)(listed[^1] * MathF.Pow((float)level / listed.Count, balance.TimeMachineLevelExponent))));
    }

    private static IEnumerable<float> Scale(IEnumerable<int> values, float scale) => values.Select(value => MathF.Round(value * scale));

    private LevelEndHexData BuildHexagons(GameContent.EraRow row, int number, int layers, float scale, EraFactors factors, float coinScale)
    {
        int length = layers + factors.WallSteps;
        float step = (float)layers / length;
        return new()
        {
            length = row.IsHard ? 0 : length,
            zOffset = balance.HexDistance,
            hexStartHealth = balance.HexStartHealth * scale * factors.Wall * balance.WallFit,
            FirstLayerShare = balance.FirstHexShare * factors.WallFront,
            RisesEvenly = number > 1,
            DenseShare = factors.DenseShare,
            DenseGrowth = factors.DenseGrowth,
            useConstantHexReward = true,
            hexReward = (int)(balance.HexReward * scale * coinScale * step),
            hexHealthIncreaseConfig = (number == 1 ? balance.FirstEraHexHealthIncrease : GetIncreases(length, step)).ScaledBy(scale * factors.Wall * balance.WallFit),
            hexOffsetsX = balance.HexOffsetsX,
            RewardExponent = balance.HexRewardExponent,
            LeastRewardShare = balance.LeastHexRewardShare * factors.FrontPay,
            LeastRewardGrowth = factors.FrontPayGrowth,
            Color = row.Theme.Hexagon,
        };
    }

    private List<IncreaseByLevelData> GetIncreases(int layers, float step)
    {
        float growth = MathF.Pow(balance.HexHealthGrowth, step);
        return
        [
            .. Enumerable.Range(0, layers).Select(index =>
                new IncreaseByLevelData(index, index + 1, balance.HexStartHealth * (growth - 1) * MathF.Pow(growth, index))),
        ];
    }

    private WarriorTypeData BuildWarriors(List<string> models, List<Color> skins, List<WeaponDefinition> weapons, float scale) => new()
    {
        WarriorDamageIncreaseAmountPerWarriorUpgradeLevel = balance.WarriorDamagePerExtraLevel * scale,
        WarriorTypes = balance.WarriorDamage.Select((damage, index) => new WarriorType
        {
            Model = models.GetItemInRange(index / LevelsPerModel),
            Skin = skins.GetItemInRange(index % LevelsPerModel),
            Damage = damage * scale,
            Health = damage * balance.HealthPerDamage * scale,
            BattleHealth = damage * balance.HealthPerDamage * scale,
            WarriorHeight = balance.WarriorHeight,
            WeaponDefinition = weapons.GetItemInRange(index / LevelsPerModel),
        }).ToList(),
    };

    private IdlePanelData BuildUpgrades(bool isHard, float priceFactor)
    {
        var panel = new IdlePanelData();
        foreach (var upgrade in balance.Upgrades)
        {
            bool isPaidInDiamonds = isHard && upgrade.upgradeType != UpgradeType.Range;
            panel.Upgrades[upgrade.upgradeType] = new UpgradeCardDataSettings
            {
                data = new UpgradeCardData
                {
                    upgradeType = upgrade.upgradeType,
                    maxLevel = upgrade.maxLevel,
                    LevelsPerPurchase = upgrade.LevelsPerPurchase,
                    priceIncreaseConfig = isPaidInDiamonds
                        ? [new(0, 1, balance.DiamondsPerUpgrade), new(1, int.MaxValue, balance.DiamondsPerLevel)]
                        : upgrade.priceIncreaseConfig.ScaledBy(priceFactor),
                    valueIncreaseConfig = upgrade.valueIncreaseConfig,
                },
            };
        }

        return panel;
    }
}
