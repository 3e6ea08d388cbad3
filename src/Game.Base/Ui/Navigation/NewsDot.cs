namespace Game.Ui;

/// <summary>A dot for news that the player hasn't seen yet. The dots of the home screen take turns.</summary>
public sealed class NewsDot(float size = 50) : Kit.NotificationDot(size)
{
    private ulong _reasons, _seenReasons;
    private int _announcementCount;
    private bool _hasTurn = true;

    /// <summary>The reasons that the player hasn't seen, whether the dot is shown or waits for its turn.</summary>
    public ulong News => _reasons & ~_seenReasons;

    public bool HasNews => News != 0;

    /// <summary>
    /// Call when the home screen opens. One dot is shown until the next run, because players who come back to a dot on every button
    /// spend minutes in menus before they run. One that they ignore makes room for the others.
    /// </summary>
    public static void TakeTurns(IReadOnlyList<NewsDot> dots)
    {
        var next = dots.Where(static dot => dot.HasNews).MinBy(static dot => dot._announcementCount);
        foreach (var dot in dots)
        {
            dot._hasTurn = next == null || dot == next;
            dot._announcementCount += dot == next ? 1 : 0;
            dot.Refresh();
        }
    }

    /// <param name="reasons">One bit for each. One that ends and returns counts as new.</param>
    /// <param name="areSeen">True while the player has all of them before his eyes.</param>
    public void SetReasons(ulong reasons, bool areSeen)
    {
        _reasons = reasons;
        _seenReasons = areSeen ? reasons : _seenReasons & reasons;
        Refresh();
    }

    private void Refresh() => Active = _hasTurn && HasNews;
}
