using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>A rarity and its visuals for each feature.</summary>
[Table]
public sealed class Rarity
{
    public string Name = "";
    public RarityQuality Quality;
    public Color Color;
    public Color SecondaryColor;
    public Color TextColor;
    public UIColor UiColor;
    public Sprite HeaderWide = null!;
    public Sprite RarityLabelBackground = null!;
    public RarityCardProperties CardProperties = new();
    public RarityAbilityProperties AbilityProperties = new();
    public RarityHeroItemProperties HeroItemProperties = new();
    public RarityChampionProperties ChampionProperties = new();
    public RarityPetProperties PetProperties = new();
}

public sealed class RarityCardProperties
{
    public Sprite Background = null!;
    public Sprite IconBackground = null!;
    public Sprite ProgressBackground = null!;

    /// <summary>Seconds.</summary>
    public float UnlockAnimationDelay;
    public HapticType HapticType;
}

public sealed class RarityAbilityProperties
{
    public Sprite UIElementBg = null!;
    public Sprite InspectPanelBg = null!;
    public Sprite InspectPanelDescBg = null!;

    /// <summary>Seconds.</summary>
    public float UnlockAnimationDelay;
    public HapticType HapticType;
}

public sealed class RarityHeroItemProperties
{
    public Sprite ItemViewBackground = null!;
    public Sprite ItemViewV2Background = null!;
    public Sprite RarityStatIcon = null!;
}

public sealed class RarityChampionProperties
{
    /// <summary>Champions with a higher value receive their shards later.</summary>
    public float ShardValueMultiplier = 1;
    public Sprite InventoryViewBackground = null!;
    public Sprite SkillViewBackground = null!;
    public Color StripeColor;
}

public sealed class RarityPetProperties
{
    public Sprite InventoryViewBackground = null!;
}
