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

    public static KeyRewardValue operator +(KeyRewardValue left, KeyRewardValue right) =>
        new(left.CommonKey + right.CommonKey, left.RareKey + right.RareKey);
}
