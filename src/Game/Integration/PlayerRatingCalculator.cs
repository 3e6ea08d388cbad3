namespace Game;

/// <summary>How strong the player is, in one number for the analytics.</summary>
public sealed class PlayerRatingCalculator : Singleton<PlayerRatingCalculator>
{
    public void Init() { }

    /// <summary>0 until it is initialised.</summary>
    public float GetPlayerRating() => 0;
}
