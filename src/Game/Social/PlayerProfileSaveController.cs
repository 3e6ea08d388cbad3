namespace Game.Social;

/// <summary>Remembers the avatars that the player hasn't looked at yet.</summary>
public sealed class PlayerProfileSaveController(PlayerProfilePersistentData data)
{
    public bool IsAnyAvatarNewlyUnlocked => PlayerProfileUIAssets.Current.PlayerAvatars.Exists(IsPlayerAvatarNewlyUnlocked);

    public bool IsPlayerAvatarNewlyUnlocked(PlayerAvatarConfig avatarConfig) => data.NewUnlockedPlayerAvatars.Exists(entry => entry.id == avatarConfig.id);

    public void SetPlayerAvatarNewUnlocked(PlayerAvatarConfig avatarConfig)
    {
        if (!IsPlayerAvatarNewlyUnlocked(avatarConfig))
        {
            data.NewUnlockedPlayerAvatars.Add(new() { id = avatarConfig.id });
        }
    }

    public void RemovePlayerAvatarFromNewUnlockedList(PlayerAvatarConfig avatarConfig) => data.NewUnlockedPlayerAvatars.RemoveAll(entry => entry.id == avatarConfig.id);
}
