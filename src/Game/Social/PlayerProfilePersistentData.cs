using Game.Data;

namespace Game.Social;

public sealed class PlayerProfilePersistentData : SaveableData
{
    /// <summary>Unlocked avatars that the player has not viewed yet.</summary>
    public List<PlayerAvatarData> NewUnlockedPlayerAvatars = [];

    public static PlayerProfilePersistentData Current => DataManager.Instance.GetSaveableData<PlayerProfilePersistentData>();

    public override string DataKey => "player_profile";
}

public sealed class PlayerAvatarData
{
    public string id = "";
}
