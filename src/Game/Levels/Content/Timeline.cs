using Game.Core;

namespace Game.Levels;

/// <summary>A sequence of eras and its completion rewards.</summary>
public sealed class Timeline
{
    public float DiamondReward;
    public float CommonKeyReward;
    public float RareKeyReward;
    public float RankXpReward = 250;
    public int EnergyReward = 2;
    public List<Era> Eras = [];

    public int TotalEraCount => Eras.Count;

    public Era GetEra(int index) => Eras.GetItemInRange(index);

    public bool TryGetEra(int index, out Era? era)
    {
        era = index >= 0 && index < Eras.Count ? Eras[index] : null;
        return era != null;
    }

    public List<EraSpritesData> GetEraSpritesData() => Eras.ConvertAll(static era => era.GetEraSpritesData());

    public Era GetLastEra() => Eras[^1];

    public bool IsLastEra(Era era) => Eras[^1] == era;
}
