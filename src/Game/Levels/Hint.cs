using Engine;

namespace Game.Levels;

/// <summary>Something that is only told in a player's first runs, until he knows it. Counted on this device.</summary>
/// <param name="key">Of its count in the preferences.</param>
/// <param name="runsToLearn">After so many runs it is known.</param>
internal sealed class Hint(string key, string text, int runsToLearn)
{
    private int _seen;

    public string Text => text;

    public bool IsNew => _seen < runsToLearn;

    public void Read() => _seen = Preferences.Get(key, 0);

    /// <summary>Call once a run.</summary>
    public void MarkSeen()
    {
        _seen++;
        Preferences.Set(key, _seen);
    }
}
