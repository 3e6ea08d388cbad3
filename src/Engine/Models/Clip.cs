namespace Engine;

/// <summary>A movement of a model: consecutive poses, <see cref="PosesPerSecond"/> for each second.</summary>
public sealed partial class Clip(string name, int firstPose, int poseCount, bool loops)
{
    public const int PosesPerSecond = 60;

    public string Name { get; } = name;

    /// <summary>In seconds.</summary>
    public float Length => PoseCount / (float)PosesPerSecond;

    public bool Loops { get; } = loops;

    public int FirstPose { get; } = firstPose;

    public int PoseCount { get; } = poseCount;
}
