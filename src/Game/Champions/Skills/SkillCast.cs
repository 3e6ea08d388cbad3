using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Champions;

/// <summary>
/// A champion's running cast: its clock, its target and everything it has put into the scene. The skill describes each frame
/// from the elapsed time, so a cast allocates nothing and can be stopped at any moment.
/// </summary>
public sealed class SkillCast(ChampionWarrior warrior) : Component
{
    private static readonly FloatingTextStyle _damageNumber = new()
    {
        Size = 0.8f,
        Color = Color.FromHex("#FF7A5C"),
        Seconds = 0.8f,
        Drift = 0.2f,
    };

    /// <summary>The most that the biggest skill of each kind has in the scene at once.</summary>
    private static readonly (Template Template, int Count)[] _propPools =
    [
        (SkillProp.Template, 4), (ChampionClone.Template, 5), (DynamicLineRenderer.Template, 3), (ArcProjectile.Template, 80), (StraightProjectile.Template, 12),
        (FallingProjectile.Template, 10), (HomingMissileProjectile.Template, 8), (MagicianFireballProjectile.Template, 1),
    ];

    private readonly List<SkillProp> _taken = new(64), _props = new(16);
    private ChampionSkillStrategy? _strategy;
    private float _previous;
    private int _step;
    private bool _isLevelOver;

    public ChampionWarrior Warrior => warrior;

    public Vector3 Position => warrior.WorldPosition;

    /// <summary>The damage of the whole cast.</summary>
    public float Damage { get; private set; }

    /// <summary>Seconds since the cast began.</summary>
    public float Elapsed { get; private set; }

    public IHittable? Target { get; set; }

    /// <summary>A point that the skill remembers from frame to frame.</summary>
    public Vector3 Aim { get; set; }

    /// <summary>The props that the skill moves itself, in the order they were shown. They go back when the cast ends.</summary>
    public IReadOnlyList<SkillProp> Props => _props;

    /// <summary>Props and projectiles of this champion that are in the scene.</summary>
    public int ObjectCount => _taken.Count;

    /// <summary>The pools stay out of the gameplay group, because only the cast may return its props.</summary>
    public static void PrewarmProps() => Array.ForEach(_propPools, static pool => pool.Template.Pool.Prewarm(pool.Count - pool.Template.Pool.PrewarmedCount));

    public void Begin(ChampionSkillStrategy strategy, float damage)
    {
        End();
        _isLevelOver = false;
        _strategy = strategy;
        Damage = damage;
        Target = null;
        _step = 0;
        _previous = -1;
        Elapsed = 0;
        Advance();
    }

    /// <summary>Ends the cast, unless the skill finishes what it has begun. Its projectiles always finish their flight.</summary>
    public void Stop()
    {
        if (_strategy is not { IsUnstoppable: true })
        {
            End();
        }
    }

    /// <summary>Like <see cref="Stop"/>. What lands later does no harm, because the level's result is settled.</summary>
    public void StopAtLevelEnd()
    {
        Stop();
        _isLevelOver = true;
    }

    /// <summary>Ends the cast and takes back its projectiles too.</summary>
    public void Clear()
    {
        End();
        while (_taken.Count > 0)
        {
            Release(_taken[^1]);
        }
    }

    /// <summary>Sets the clock back to 0 for the cast's next phase.</summary>
    public void RestartClock() => (_previous, Elapsed) = (-1, 0);

    /// <summary>True in the one frame in which the clock reaches the time.</summary>
    public bool At(float time) => _previous < time && time <= Elapsed;

    /// <summary>The eased progress, from 0 to 1, of a stretch of the cast.</summary>
    public float Progress(float start, float duration, Ease ease) => ease.Evaluate(Math.Clamp((Elapsed - start) / duration, 0, 1));

    /// <summary>For the cast's one series of shots or hits: true while a step is due. Call it in a loop.</summary>
    public bool TryStep(int count, float interval, out int index, float start = 0)
    {
        index = _step;
        bool isDue = _step < count && Elapsed >= start + _step * interval;
        _step += isDue ? 1 : 0;
        return isDue;
    }

    public SkillProp Show(SkillLook look, Vector3 position) => Show(SkillProp.Template, look, position);

    public T Show<T>(Template<T> template, SkillLook look, Vector3 position)
        where T : SkillProp
    {
        var prop = Launch(template, look, position);
        _props.Add(prop);
        return prop;
    }

    /// <summary>Takes a projectile, which outlives the cast and releases itself.</summary>
    public T Launch<T>(Template<T> template, SkillLook look, Vector3 position)
        where T : SkillProp
    {
        var prop = template.Take(position, Quaternion.Identity)!;
        prop.Dress(this, look);
        _taken.Add(prop);
        return prop;
    }

    public void Release(SkillProp prop)
    {
        if (_taken.Remove(prop) && prop.IsAlive())
        {
            prop.Return();
        }
    }

    /// <summary>Deals damage and shows its number. Does nothing to a target that is gone.</summary>
    public void Hit(IHittable? target, float damage, Vector3 numberPosition, float? shownDamage = null)
    {
        if (_isLevelOver || damage <= 0 || !SkillTargets.IsValid(target))
        {
            return;
        }

        if ((shownDamage ?? damage) > 0)
        {
            FloatingTexts.Show(_damageNumber, numberPosition, shownDamage ?? damage, target);
        }

        DamageMeter.Report(this, target, damage);
        target.Hit(new HitInfo(damage, warrior));
    }

    protected override void Update()
    {
        if (_strategy != null)
        {
            (_previous, Elapsed) = (Elapsed, Elapsed + Time.Delta);
            Advance();
        }
    }

    /// <summary>A champion's body disappears a moment after its death.</summary>
    protected override void OnDisabled() => End();

    private void Advance()
    {
        // A hit can end the level, which stops the cast before the skill's frame is over.
        bool goesOn = _strategy!.Advance(this);
        if (_strategy == null || !goesOn)
        {
            End();
        }
    }

    private void End()
    {
        _strategy = null;
        Target = null;
        warrior.WarriorVisualsController.View.Overlay = Color.Clear;
        foreach (var prop in _props)
        {
            Release(prop);
        }

        _props.Clear();
    }
}
