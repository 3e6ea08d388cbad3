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

        return road;
    }

    private float Scale(float gate) => Math.Clamp(MathF.Round(Gates * gate), LeastGate, LargestGate);
}
