namespace Game;

/// <summary>What a line of the log is about. Each can be switched off alone.</summary>
public enum LogCategoryType
{
    Default,
    Data,
    Player,
    UI,
    Ads,
    IAP,
    App,
    Hero,
    Dungeon,
    ObjectPool,
    Remote,
    Ability,
    PopUp,
    Cards,
    Offers,
    Addressable,
    Champion,
    EventBus,
    Quest,
    TimelinePass,
    Pets,
    Mine,
    Talents,
    Social,
}
