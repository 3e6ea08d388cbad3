namespace Game.Data;

/// <summary>The keys awarded by a level.</summary>
public sealed class KeyRewardValue
{
    public int CommonKey;
    public int RareKey;

    public KeyRewardValue()
    {
    }

    public KeyRewardValue(int commonKey, int rareKey) => (CommonKey, RareKey) = (commonKey, rareKey);
}
