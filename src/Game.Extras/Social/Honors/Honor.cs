namespace OmbreluxSocial;

/// <summary>A named achievement and the player who holds it.</summary>
public sealed class Honor
{
    public int id;
    public string? name;
    public string? description;
    public string? social_id;
    public string? player_name;
    public long unlocked_at;
}
