using Game.Data;
using Game.Integration;

namespace Game.Levels;

internal sealed class ProgressState : IPlayerState
{
    public Dictionary<string, Func<EventValue>> Values => new()
    {
        ["era"] = static () => GameplayRuntimeConfig.GetCurrentEraGlobalIndex(),
        ["timeline"] = static () => LevelData.Current.timelineIndex + 1,
    };
}
