using Engine;

namespace Game.Levels;

/// <summary>Moves registered road objects along their forward direction, each at its own speed.</summary>
public static class ForwardRunner
{
    private static readonly HostSlot<Mover> _mover = new();

    /// <summary>Starts paused and with an empty list; call once per level.</summary>
    public static void Init(SceneObject level) => _mover.Value = level.Add(new Mover());

    /// <summary>Starts moving an object, or changes its speed.</summary>
    public static void Register(SceneObject target, float speed) => _mover.Value?.Register(target, speed);

    public static void Deregister(SceneObject target) => _mover.Value?.Deregister(target);

    public static void Pause() => _mover.Value?.IsPaused = true;

    public static void Resume() => _mover.Value?.IsPaused = false;

    private sealed class Mover : SceneObject
    {
        private readonly List<(SceneObject Target, float Speed)> _registered = [];

        public Mover() => Name = "[Forward Runner]";

        public bool IsPaused { get; set; } = true;

        public void Register(SceneObject target, float speed)
        {
            Deregister(target);
            _registered.Add((target, speed));
        }

        public void Deregister(SceneObject target)
        {
            for (int i = 0; i < _registered.Count; i++)
            {
                if (_registered[i].Target == target)
                {
                    _registered.RemoveAt(i);
                    return;
                }
            }
        }

        protected override void OnDestroyed()
        {
            if (_mover.Value == this) // not if the next level has one already
            {
                _mover.Value = null;
            }
        }

        protected override void Update()
        {
            if (IsPaused)
            {
                return;
            }

            for (int i = _registered.Count - 1; i >= 0; i--)
            {
                var (target, speed) = _registered[i];
                if (target.IsAlive())
                {
                    target.WorldPosition += target.Forward * (speed * Time.Delta);
                }
                else
                {
                    _registered.RemoveAt(i);
                }
            }
        }
    }
}
