namespace Game.Extras;

/// <summary>Below <see cref="Rank"/>, the idle upgrades may reach <see cref="IdleMaxLevel"/>.</summary>
public sealed class RankData
{
    public int Rank;
    public int IdleMaxLevel;
}
