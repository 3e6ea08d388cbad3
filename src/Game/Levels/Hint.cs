using Engine;

namespace Game.Levels;

/// <summary>Something that is only told in a player's first runs, until he knows it. Counted on this device.</summary>
/// <param name="key">Of its count in the preferences.</param>
/// <param name="runsToLearn">After so many runs it is known.</param>
internal sealed class Hint(string key, int runsToLearn)
{
    private int _seen;

    public bool IsNew => _seen < runsToLearn;

    public void Read() => _seen = Preferences.Get(key, 0);

    /// <summary>Call once a run.</summary>
    public void MarkSeen() => Save(_seen + 1);

    /// <summary>The player has shown that he doesn't need it.</summary>
    public void MarkKnown() => Save(runsToLearn);

    private void Save(int seen)
    {
        if (seen > _seen)
        {
            _seen = seen;
            Preferences.Set(key, seen);
        }
    }
}
