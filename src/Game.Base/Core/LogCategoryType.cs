/*
 * Tags log messages by subsystem; values count up from 0 in declared order, so inserting one
 * renumbers those after it.
 */
namespace Game.Core;

/// <summary>Log categories; each can be disabled separately.</summary>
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
