using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>What can make a road stronger or weaker without changing its course.</summary>
/// <param name="Gates">The factor for what good gates add to fire rate and range.</param>
/// <param name="Veterans">How many levels to add to the warriors in the better time machines.</param>
internal sealed record RoadTweak(float Gates = 1, int Veterans = 0)
{
    private const float LeastGate = 3, LargestGate = 22;
    private const float LeastShare = 1 / 2f, LeastShareOfOtherKind = 1 / 3f;
    private const int LeastVeterans = 4, MostVeterans = 12;

    /// <param name="file">The text of the road's level file.</param>
    public LevelSpawnData Apply(string file)
    {
        var road = FlatJson.Read<LevelSpawnData>(file);
        foreach (var record in road.SpawnDatas)
        {
            switch (record)
            {
                case GateSpawnData { UpgradeType: not UpgradeType.Income, IsRandomValue: true } gate:
                    gate.RandomValueRange = new(Scale(gate.RandomValueRange.X), Scale(gate.RandomValueRange.Y));
                    break;
                case GateSpawnData { UpgradeType: not UpgradeType.Income, DisplayValue: > 0 } gate:
                    gate.DisplayValue = Scale(gate.DisplayValue);
                    break;
                case TimeMachineSpawnData { HumanLevel: > 0 } machine:
                    machine.HumanLevel = Math.Clamp(machine.HumanLevel + Veterans, LeastVeterans, MostVeterans);
                    break;
            }
        }

        KeepPairsTempting(road);
        new GateClarity(road.SpawnDatas).Apply();
        return road;
    }

    /// <summary>
    /// The least value of a gate that is still worth a look beside a larger one. Strength and income can't be compared by their numbers alone.
    /// </summary>
    public static float GetLeastTempting(GateSpawnData larger, UpgradeType type)
    {
        var dividers = GameContent.Current.Balance.GateDividers;
        float share = (larger.UpgradeType == UpgradeType.Income) == (type == UpgradeType.Income) ? LeastShare : LeastShareOfOtherKind;
        return MathF.Floor(share * larger.DisplayValue / dividers[larger.UpgradeType] * dividers[type]) + 1;
    }

    /// <summary>Of two gates side by side, none may show far less than the other.</summary>
    private static void KeepPairsTempting(LevelSpawnData road)
    {
        var dividers = GameContent.Current.Balance.GateDividers;
        foreach (var pair in road.SpawnDatas.OfType<GateSpawnData>().Where(static gate => gate.DisplayValue > 0).GroupBy(static gate => gate.position.Z))
        {
            var largest = pair.MaxBy(gate => gate.DisplayValue / dividers[gate.UpgradeType])!;
            foreach (var gate in pair)
            {
                gate.DisplayValue = MathF.Max(gate.DisplayValue, GetLeastTempting(largest, gate.UpgradeType));
            }
        }
    }

    private float Scale(float gate) => Math.Clamp(MathF.Round(Gates * gate), LeastGate, LargestGate);
}
