namespace Game.Data;

/// <summary>The coins and diamonds awarded by a level.</summary>
public sealed class RewardValue
{
    public float Coin;
    public float Diamond;

    public RewardValue()
    {
    }

    public RewardValue(float coin, float diamond) => (Coin, Diamond) = (coin, diamond);

    public static RewardValue operator +(RewardValue left, RewardValue right) => new(left.Coin + right.Coin, left.Diamond + right.Diamond);

    /// <exception cref="DivideByZeroException">The constant is 0.</exception>
    public RewardValue DivideBy(float constant) => constant == 0
        ? throw new DivideByZeroException()
        : new(Coin / constant, Diamond / constant);
}
