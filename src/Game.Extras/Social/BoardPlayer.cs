namespace OmbreluxSocial;

/// <summary>An entry of a leaderboard or a tournament board.</summary>
public sealed class BoardPlayer : PlayerIdentity
{
    public int score;

    public BoardPlayer Clone()
    {
        var copy = new BoardPlayer { score = score };
        copy.FillBaseData(this);
        return copy;
    }
}
