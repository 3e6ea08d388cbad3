namespace Game.Ui;

/// <summary>A dot for news that the player hasn't seen yet. The dots of a menu take turns.</summary>
public sealed class NewsDot() : Kit.NotificationDot(50)
{
    /// <summary>Players who come back to a dot on every button spend minutes in menus before they run.</summary>
    private const int MaxAnnouncements = 2;

    private ulong _reasons, _seenReasons, _postponedReasons;
    private int _announcementCount;

    /// <summary>True while there is a reason that the player hasn't seen, whether the dot is shown or postponed.</summary>
    public bool HasNews => _reasons != _seenReasons;

    /// <summary>Call when the menu opens. Shows a few of the dots, and postpones the others to its next visits, so that one the player ignores makes room.</summary>
    public static void TakeTurns(NewsDot[] dots)
    {
        Array.ForEach(dots, static dot => dot._postponedReasons = dot._reasons);
        foreach (var dot in dots.Where(static dot => dot.HasNews).OrderBy(static dot => dot._announcementCount).Take(MaxAnnouncements))
        {
            dot._postponedReasons = 0;
            dot._announcementCount++;
        }

        Array.ForEach(dots, static dot => dot.Refresh());
    }

    /// <summary>Shows the dot at once for a new reason. One that ends and returns counts as new.</summary>
    /// <param name="reasons">One bit for each.</param>
    /// <param name="areSeen">True while the player has all of them before his eyes.</param>
    public void SetReasons(ulong reasons, bool areSeen)
    {
        _reasons = reasons;
        _seenReasons = areSeen ? reasons : _seenReasons & reasons;
        _postponedReasons &= reasons;
        Refresh();
    }

    private void Refresh() => Active = (_reasons & ~(_seenReasons | _postponedReasons)) != 0;
}
