using Engine;

namespace Game;

/// <summary>Asks for a rating when the player reaches one certain level. A desktop's store shows its page for that.</summary>
public sealed class AppRatingManager : Singleton<AppRatingManager>
{
    private const int ReviewGlobalLevelIndex = 15;

    private bool _wasPageOpened;

    /// <summary>There is nothing to prepare: a page can be opened at any time.</summary>
    public void Init() { }

    /// <summary>True when the player was asked.</summary>
    public bool TryTriggerRateUs()
    {
        if (DataManager.Instance.GetSaveableData<LevelData>().globalLevelIndex != ReviewGlobalLevelIndex)
        {
            return false;
        }

        VaskLogger.Log("Trigger rate us review", LogCategoryType.UI);
        if (!_wasPageOpened)
        {
            _wasPageOpened = true; // the menu is entered often, and no store holds back its page
            DirectlyOpen();
        }

        return true;
    }

    /// <summary>Open the game's page in the store, if it has one.</summary>
    public void DirectlyOpen()
    {
        if (ServiceSettings.Current.StorePage is { Length: > 0 } page)
        {
            Desktop.Open(page);
        }
    }
}
