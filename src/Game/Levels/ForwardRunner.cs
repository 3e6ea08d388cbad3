using Engine;

namespace Game.Levels;

/// <summary>Moves registered road objects along their forward direction, each at its own speed.</summary>
public static class ForwardRunner
{
    private static readonly HostSlot<Mover> _mover = new();

    /// <summary>Starts paused and with an empty list; call once per level.</summary>
    public static void Init(SceneObject level) => _mover.Value = level.Add(new Mover());

    /// <summary>Starts moving an object, or changes its speed.</summary>
    public static void Register(SceneObject target, float speed) => _mover.Value?.Speeds[target] = speed;

    public static void Deregister(SceneObject target) => _mover.Value?.Speeds.Remove(target);

    public static void Pause() => _mover.Value?.IsPaused = true;

    public static void Resume() => _mover.Value?.IsPaused = false;

    private sealed class Mover : SceneObject
    {
        public Mover() => Name = "[Forward Runner]";

        public Dictionary<SceneObject, float> Speeds { get; } = [];

        public bool IsPaused { get; set; } = true;

        protected override void Update()
        {
            if (IsPaused)
            {
                return;
            }

            foreach (var (target, speed) in Speeds)
            {
                if (target.IsAlive())
                {
                    target.WorldPosition += target.Forward * (speed * Time.Delta);
                }
                else
                {
                    Speeds.Remove(target);
                }
            }
        }
    }
}
