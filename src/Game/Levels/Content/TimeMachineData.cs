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

    /// <summary>Returns a copy with every threshold multiplied.</summary>
    public TimeMachineData ScaledBy(float factor) => new()
    {
        TimeMachineThresholdsForWarriorCount = Scale(TimeMachineThresholdsForWarriorCount, factor),
        TimeMachineThresholdsForWarriorLevel = Scale(TimeMachineThresholdsForWarriorLevel, factor),
    };

    /// <summary>At least 1, since a threshold of 0 would be reached forever.</summary>
    private static List<float> Scale(List<float> thresholds, float factor) =>
        thresholds.ConvertAll(threshold => MathF.Max(1, MathF.Round(threshold * factor)));
}
