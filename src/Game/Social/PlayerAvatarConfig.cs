using Engine;
using Game.Champions;

namespace Game.Social;

public sealed class PlayerAvatarConfig
{
    /// <summary>What the player record stores as its picture.</summary>
    public string id = "";
    public Sprite avatarSprite = null!;
    public Sprite backgroundSprite = null!;

    /// <summary>The champion that unlocks the avatar; none for a free one.</summary>
    public ChampionType championType;

    public bool IsAvailable => championType == ChampionType.None
        || ChampionsPersistentData.Current.ChampionPersistentDatas.Exists(record => record.ChampionType == championType && record.IsUnlocked);
}
