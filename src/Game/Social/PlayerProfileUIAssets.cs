using Engine;
using Game.Core;

namespace Game.Social;

/// <summary>The avatar catalogue.</summary>
public sealed class PlayerProfileUIAssets
{
    public List<PlayerAvatarConfig> PlayerAvatars = [];

    public static PlayerProfileUIAssets Current => Tables.Get<PlayerProfileUIAssets>("social/avatars");

    /// <summary>A blank id means the default picture.</summary>
    public bool TryGetPlayerAvatarWithId(string? id, out PlayerAvatarConfig avatarConfig)
    {
        string shownId = string.IsNullOrWhiteSpace(id) ? SocialPlayerService.DefaultPlayerProfilePictureName : id;
        avatarConfig = PlayerAvatars.Find(shownId, static (avatar, id) => avatar.id == id)!;
        return avatarConfig != null;
    }
}
