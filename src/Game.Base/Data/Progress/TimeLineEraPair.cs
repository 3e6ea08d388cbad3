namespace Game.Data;

/// <summary>A point of progress in the main game, ordered by timeline, then era, then level.</summary>
public sealed class TimeLineEraPair : IComparable<TimeLineEraPair>
{
    public int Timeline;
    public int Era;
    public int Level;

    public TimeLineEraPair()
    {
    }

    public TimeLineEraPair(int timeline, int era, int level) => (Timeline, Era, Level) = (timeline, era, level);

    public static bool operator ==(TimeLineEraPair? left, TimeLineEraPair? right) => Equals(left, right);

    public static bool operator !=(TimeLineEraPair? left, TimeLineEraPair? right) => !Equals(left, right);

    public static bool operator <(TimeLineEraPair left, TimeLineEraPair right) => left.CompareTo(right) < 0;

    public static bool operator >(TimeLineEraPair left, TimeLineEraPair right) => left.CompareTo(right) > 0;

    public static bool operator <=(TimeLineEraPair left, TimeLineEraPair right) => left.CompareTo(right) <= 0;

    public static bool operator >=(TimeLineEraPair left, TimeLineEraPair right) => left.CompareTo(right) >= 0;

    public int CompareTo(TimeLineEraPair? other) =>
        other is null ? 1 : (Timeline, Era, Level).CompareTo((other.Timeline, other.Era, other.Level));

    public override bool Equals(object? obj) =>
        obj is TimeLineEraPair other && (Timeline, Era, Level) == (other.Timeline, other.Era, other.Level);

    public override int GetHashCode() => unchecked((((17 * 31 + Timeline) * 31) + Era) * 31 + Level);
}
