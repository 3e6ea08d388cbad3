using Game.Core;

namespace Game.Levels;

/// <summary>A sequence of eras.</summary>
public sealed class Timeline
{
    public float RankXpReward = 250;
    public List<Era> Eras = [];

    public int TotalEraCount => Eras.Count;

    public Era GetEra(int index) => Eras.GetItemInRange(index);

    public Era GetLastEra() => Eras[^1];

    public bool IsLastEra(Era era) => Eras[^1] == era;
}
