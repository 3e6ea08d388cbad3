namespace Game.Debugging;

/// <summary>Higher categories are listed first. Main features start unfolded.</summary>
public enum OptionPriority
{
    MainFeatureSortPriority = 10,
    DefaultSortPriority = 0,
    InfrequentSortPriority = -10,
}
