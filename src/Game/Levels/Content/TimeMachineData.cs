using Game.Core;

namespace Game.Levels;

/// <summary>Thresholds at which time machines gain a warrior (XP) or a warrior level (damage).</summary>
public sealed class TimeMachineData
{
    public List<int> TimeMachineThresholdsForWarriorCount = [];
    public List<int> TimeMachineThresholdsForWarriorLevel = [];

    public int TimeMachineMaxWarriorCount => TimeMachineThresholdsForWarriorCount.Count;

    public int TimeMachineMaxEvolveLevel => TimeMachineThresholdsForWarriorLevel.Count;

    public int GetTimeMachineThresholdForWarriorCount(int index) => TimeMachineThresholdsForWarriorCount.GetItemInRange(index);

    public int GetTimeMachineThresholdForWarriorIndex(int index) => TimeMachineThresholdsForWarriorLevel.GetItemInRange(index);

    public TimeMachineData Copy() => new()
    {
        TimeMachineThresholdsForWarriorCount = [.. TimeMachineThresholdsForWarriorCount],
        TimeMachineThresholdsForWarriorLevel = [.. TimeMachineThresholdsForWarriorLevel],
    };

    public TimeMachineData MultiplyThresholds(float multiplier)
    {
        Multiply(TimeMachineThresholdsForWarriorCount, multiplier);
        Multiply(TimeMachineThresholdsForWarriorLevel, multiplier);
        return this;
    }

    private static void Multiply(List<int> thresholds, float multiplier)
    {
        for (int i = 0; i < thresholds.Count; i++)
        {
            thresholds[i] = Math.Max(1, (int)MathF.Round(thresholds[i] * multiplier)); // a threshold of 0 would level up forever
        }
    }
}
