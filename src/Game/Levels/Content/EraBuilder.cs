using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>Builds every timeline's eras from the era table and the balance table.</summary>
internal sealed class EraBuilder(BalanceTable balance)
{
    private const int LevelsPerModel = 3;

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

    public List<Timeline> Build(List<GameContent.TimelineRow> rows)
    {
        var timelines = new List<Timeline>();
        int number = 1;
        foreach (var row in rows)
        {
            var timeline = new Timeline();
            for (int eraIndex = 0; eraIndex < row.Eras.Count; eraIndex++)
            {
                timeline.Eras.Add(Build(row.Eras[eraIndex], number++, timelines.Count, eraIndex, isLast: eraIndex == row.Eras.Count - 1));
            }

            timelines.Add(timeline);
        }

        return timelines;
    }

    private Era Build(GameContent.EraRow row, int number, int timeline, int eraIndex, bool isLast)
    {
        float scale = MathF.Pow(balance.ScalePerEra, number - 1);
        var factors = balance.EraFactors.GetValueOrDefault(row.Type) ?? new EraFactors();
        int levels = row.IsHard ? balance.HardLevels : number == 1 ? balance.FirstEraLevels : balance.StandardLevels;
        return new Era
        {
            EraName = row.Name,
            EraType = row.Type,
            EraDifficulty = row.IsHard ? _hard : _standard,
            Theme = row.Theme,
            DiamondReward = isLast ? balance.LastEraDiamondReward : row.IsHard ? balance.HardDiamondReward : balance.DiamondReward,
            CommonKeyReward = isLast ? balance.LastEraCommonKeyReward : balance.CommonKeyReward,
            RareKeyReward = isLast ? balance.LastEraRareKeyReward : balance.RareKeyReward,
            RankXpReward = balance.RankXpReward,
            EnemyHealthFactor = factors.Enemies,
            DiamondOreHealth = balance.DiamondOreHealth * scale,
            FrozenCommonKeyHealth = balance.FrozenCommonKeyHealth * scale,
            FrozenRareKeyHealth = balance.FrozenRareKeyHealth * scale,
            XpStationLevel = number,
            LevelEndHexData = BuildHexagons(row, balance.HexLayers.GetItemInRange(eraIndex) + balance.ExtraHexLayersByTimeline.GetItemInRange(timeline), scale)
                .MultiplyHealths(factors.Wall),
            WarriorTypeData = BuildWarriors(row.Theme.Warriors, row.Theme.Weapons, scale),
            LevelEndEnemyWarriorData = BuildWarriors(row.Theme.Enemies, row.Theme.Weapons, scale),
            IdlePanelData = BuildUpgrades(row.IsHard, row.IsHard ? factors.Prices : factors.Prices * scale),
            TimeMachineData = new TimeMachineData
            {
                TimeMachineThresholdsForWarriorCount = [.. number == 1 ? balance.FirstEraTimeMachineCountThresholds : Scale(balance.TimeMachineCountThresholds, scale)],
                TimeMachineThresholdsForWarriorLevel = [.. Scale(balance.TimeMachineLevelThresholds, scale)],
            },
            GateData = new GateData
            {
                dividers = balance.GateDividers.ToDictionary(pair => pair.Key, pair => pair.Value * scale),
                GatePoleMesh = row.Theme.GatePoles,
            },
            LevelSettings = new LevelSettings
            {
                sortedLevels = [.. Enumerable.Range(1, levels)],
                randomLevels = [.. Enumerable.Range(levels - balance.RepeatedLevels + 1, balance.RepeatedLevels)],
            },
        };
    }

    private static IEnumerable<int> Scale(IEnumerable<int> values, float scale) => values.Select(value => (int)MathF.Round(value * scale));

    private LevelEndHexData BuildHexagons(GameContent.EraRow row, int layers, float scale) => new()
    {
        length = row.IsHard ? 0 : layers,
        zOffset = balance.HexDistance,
        hexStartHealth = (int)(balance.HexStartHealth * scale),
        useConstantHexReward = true,
        hexReward = (int)(balance.HexReward * scale),
        hexHealthIncreaseConfig = balance.HexHealthIncrease.ScaledBy(scale),
        hexOffsetsX = balance.HexOffsetsX,
        Color = row.Theme.Hexagon,
    };

    private WarriorTypeData BuildWarriors(List<string> models, List<WeaponDefinition> weapons, float scale) => new()
    {
        WarriorDamageIncreaseAmountPerWarriorUpgradeLevel = balance.WarriorDamagePerExtraLevel * scale,
        WarriorTypes = balance.WarriorDamage.Select((damage, index) => new WarriorType
        {
            Model = models.GetItemInRange(index / LevelsPerModel),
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
            panel.Upgrades[upgrade.upgradeType] = new UpgradeCardDataSettings
            {
                data = new UpgradeCardData
                {
                    upgradeType = upgrade.upgradeType,
                    maxLevel = upgrade.maxLevel,
                    priceIncreaseConfig = (isHard ? balance.HardUpgradePrices : upgrade.priceIncreaseConfig).ScaledBy(priceFactor),
                    valueIncreaseConfig = upgrade.valueIncreaseConfig,
                },
            };
        }

        return panel;
    }
}
