using Engine;

namespace Game;

/// <summary>The champions who fight in the crowd.</summary>
public sealed class ChampionsManager : Singleton<ChampionsManager>
{
    /// <summary>Wait until the models of the active champions are there.</summary>
    public IEnumerator<Wait> Init(TimelinePassManager timelinePassManager)
    {
        yield break;
    }
}
