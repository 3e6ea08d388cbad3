using Engine;
using Game.Core;

namespace Game.Levels;

public struct KillEventContext(GameMode gameMode, SceneObject? killer, SceneObject? victim) : IBaseEventContext
{
    public SceneObject? Killer = killer;
    public SceneObject? Victim = victim;

    public GameMode GameMode { get; set; } = gameMode;

    public override readonly string ToString() => $"GameMode: {GameMode}, Killer: {Killer?.Name}, Victim: {Victim?.Name}";
}
