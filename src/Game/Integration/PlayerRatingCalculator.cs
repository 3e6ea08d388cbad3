namespace Game;

/// <summary>How strong the player is, in one number for the analytics.</summary>
public sealed class PlayerRatingCalculator : Singleton<PlayerRatingCalculator>
{
    public void Init() { }
}
