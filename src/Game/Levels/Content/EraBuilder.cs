using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>Builds every timeline's eras from the era table and the balance table.</summary>
internal sealed class EraBuilder(BalanceTable balance, List<GameContent.TimelineRow> rows)
{
    private const int LevelsPerModel = 3;

    /// <summary>Reddens what the enemies share with the crowd, such as skin and golden helmets.</summary>
    private static readonly Color _enemySkin = Color.FromHex("#FF8890");

    public List<Timeline> Build()
    {
        int number = 0;
        return [.. rows.Select((row, timeline) => new Timeline { Eras = [.. row.Eras.Select((era, index) => Build(era, ++number, timeline, index))] })];
    }

    private Era Build(GameContent.EraRow row, int number, int timeline, int index)
    {
        var source = row.Like is { } type ? rows.SelectMany(static other => other.Eras).First(other => other.Type == type) : row;
        float damage = GetDamage(timeline, index);
        float strength = damage * balance.Bonuses[timeline][index];
        bool isLast = index == rows[timeline].Eras.Count - 1;
        int levels = source.IsHard ? balance.HardLevels : balance.StandardLevels;
        return new Era
        {
            EraName = source.Name,
            EraType = row.Type,
            Number = number,
            Strength = strength,
            EraDifficulty = source.IsHard ? EraDifficultyConfig.Hard : EraDifficultyConfig.Standard,
            Theme = source.Theme,
            DiamondReward = isLast ? balance.LastEraDiamondReward : source.IsHard ? balance.HardDiamondReward : balance.DiamondReward,
            CommonKeyReward = isLast ? balance.LastEraCommonKeyReward : balance.CommonKeyReward,
            RareKeyReward = isLast ? balance.LastEraRareKeyReward : balance.RareKeyReward,
            RankXpReward = balance.RankXpReward,
            DiamondOreHealth = balance.DiamondOreHealth * strength,
            FrozenCommonKeyHealth = balance.FrozenCommonKeyHealth * strength,
            FrozenRareKeyHealth = balance.FrozenRareKeyHealth * strength,
            LevelEndHexData = BuildHexagons(source, number, strength),
            WarriorTypeData = BuildWarriors(source.Theme.Warriors, source.Theme.Skins, source.Theme.Weapons, damage),
            LevelEndEnemyWarriorData = BuildWarriors(source.Theme.Enemies, [_enemySkin], source.Theme.Weapons, damage),
            IdlePanelData = BuildUpgrades(source.IsHard, strength),
            TimeMachineData = new TimeMachineData
            {
                TimeMachineThresholdsForWarriorCount = Scale(balance.TimeMachineCountThresholds, strength),
                TimeMachineThresholdsForWarriorLevel = Scale(balance.TimeMachineLevelThresholds, strength),
            },
            GateData = new GateData
            {
                dividers = balance.GateDividers.ToDictionary(static pair => pair.Key, pair => pair.Value * strength),
                GatePoleMesh = source.Theme.GatePoles,
            },
            LevelSettings = new LevelSettings
            {
                sortedLevels = [.. Enumerable.Range(1, levels)],
                randomLevels = [.. Enumerable.Range(1, levels).TakeLast(balance.RepeatedLevels)],
            },
        };
    }

    private float GetDamage(int timeline, int index) =>
        MathF.Pow(balance.DamagePerEra, index + rows.Take(Math.Min(timeline, balance.GrowingTimelines - 1)).Sum(static row => row.Eras.Count));

    private static List<float> Scale(IEnumerable<int> values, float scale) => [.. values.Select(value => MathF.Round(value * scale))];

    private LevelEndHexData BuildHexagons(GameContent.EraRow row, int number, float strength) => new()
    {
        length = row.IsHard ? 0 : balance.HexLayers,
        zOffset = balance.HexDistance,
        hexStartHealth = balance.HexStartHealth * strength,
        hexHealthIncreaseConfig = [new IncreaseByLevelData(0, balance.HexLayers, balance.HexHealthIncrease * strength)],
        hexOffsetsX = balance.HexOffsetsX[number % balance.HexOffsetsX.Count],
        Color = row.Theme.Hexagon,
    };

    private WarriorTypeData BuildWarriors(List<string> models, List<Color> skins, List<WeaponDefinition> weapons, float scale) => new()
    {
        WarriorDamageIncreaseAmountPerWarriorUpgradeLevel = balance.WarriorDamagePerExtraLevel * scale,
        WarriorTypes = balance.WarriorDamage.Select((damage, index) => new WarriorType
        {
            Model = models.GetItemInRange(index / LevelsPerModel),
            Skin = skins.GetItemInRange(index % LevelsPerModel),
            Damage = damage * scale,
            Health = damage * balance.HealthPerDamage * scale,
            WarriorHeight = balance.WarriorHeight,
            WeaponDefinition = weapons.GetItemInRange(index / LevelsPerModel),
        }).ToList(),
    };

    private IdlePanelData BuildUpgrades(bool isHard, float strength)
    {
        var panel = new IdlePanelData();
        foreach (var (type, upgrade) in balance.Upgrades)
        {
            panel.Upgrades[type] = new UpgradeCardDataSettings
            {
                data = new UpgradeCardData
                {
                    upgradeType = type,
                    maxLevel = upgrade.MaxLevel,
                    priceIncreaseConfig = isHard ? balance.HardUpgradePrices : balance.UpgradePrices.ConvertAll(
                        row => new IncreaseByLevelData(row.minLevel, row.maxLevel, MathF.Round(row.value * upgrade.Price * strength))), // balances are shown in whole coins
                    valueIncreaseConfig = [new(0, int.MaxValue, upgrade.Gain)],
                },
            };
        }

        return panel;
    }
}
