using Game.Core;

namespace Game.Levels;

/// <summary>Thresholds at which time machines gain a warrior (XP) or a warrior level (damage).</summary>
public sealed class TimeMachineData
{
    public List<float> TimeMachineThresholdsForWarriorCount = [];
    public List<float> TimeMachineThresholdsForWarriorLevel = [];

    public int TimeMachineMaxWarriorCount => TimeMachineThresholdsForWarriorCount.Count;

    public int TimeMachineMaxEvolveLevel => TimeMachineThresholdsForWarriorLevel.Count;

    public float GetTimeMachineThresholdForWarriorCount(int index) => TimeMachineThresholdsForWarriorCount.GetItemInRange(index);

    public float GetTimeMachineThresholdForWarriorIndex(int index) => TimeMachineThresholdsForWarriorLevel.GetItemInRange(index);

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

    private static void Multiply(List<float> thresholds, float multiplier)
    {
        for (int i = 0; i < thresholds.Count; i++)
        {
            thresholds[i] = MathF.Max(1, MathF.Round(thresholds[i] * multiplier)); // a threshold of 0 would level up forever
        }
    }
}
