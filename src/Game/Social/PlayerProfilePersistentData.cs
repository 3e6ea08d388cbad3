namespace Game;

public sealed class PlayerProfilePersistentData : SaveableData
{
    /// <summary>Pictures that the player may choose now and hasn't looked at yet.</summary>
    public List<PlayerAvatarData> NewUnlockedPlayerAvatars = [];

    public override string DataKey => "player_profile";
}

public sealed class PlayerAvatarData
{
    public string id = "";
}
