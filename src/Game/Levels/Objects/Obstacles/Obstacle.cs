using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// A saw blade sliding along a bar. Lethal obstacles kill warriors until the first of them has passed; others knock the player back until they
/// break or the crowd's middle has passed. Then they fold up: the player looks ahead, and can't watch over the sides and the tail of a large crowd.
/// </summary>
public sealed class Obstacle : Spawnable
{
    private const float SawBladeMovementSpeed = 5;
    private const float RoadPadding = 0.75f;
    private const float KillShare = 0.15f, KillShareStep = 0.22f, MaxKillShare = 0.6f;
    private const float FoldSeconds = 0.2f;

    private readonly ModelView _bar = new() { Model = Assets.Get<Model>("obstacle_bar") };
    private readonly ObstacleSawBlade _sawBlade;
    private ObstacleSpawnData _data = new();
    private SawWarning? _warning;
    private float _width;
    private int _hitCount;
    private int? _killsLeft;
    private bool _isBroken;

    /// <summary>True once the crowd has headed for it.</summary>
    private bool _isInWay;

    private Tween _rotateTween;
    private Tween _movementTween;

    public Obstacle()
    {
        Components = [_bar];
        Children = [_sawBlade = new ObstacleSawBlade(this)];
    }

    public bool IsLethal => _data.IsLethal;

    /// <summary>In metres, across the road.</summary>
    public float Width => _width;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (ObstacleSpawnData)spawnData;
        if (IsLethal)
        {
            _bar.Model = Assets.Get<Model>("obstacle_bar_lethal");
        }

        _sawBlade.SetModel(IsLethal);
    }

    public override void Init()
    {
        float roadEdge = MathF.Abs(PlayerMovementSettings.Current.data.bounds.X);
        if (!_data.OverrideRoadWidth)
        {
            WorldPosition = WorldPosition with { X = 0 };
        }

        SetWidth(_data.OverrideRoadWidth ? _data.Width : 2 * roadEdge - RoadPadding);
        float end = (_data.OverrideRoadWidth ? _data.Width * 0.5f : roadEdge) - 1;
        if (IsLethal)
        {
            _warning = Add(new SawWarning(_width));
        }

        _sawBlade.LocalPosition = _sawBlade.LocalPosition with { X = -end };
        _rotateTween = _sawBlade.RotateBy(new Vector3(0, -180, 0), 0.3f).Ease(Ease.Linear).Loop(-1, LoopMode.Incremental);
        _movementTween = _sawBlade.MoveLocalTo(_sawBlade.LocalPosition with { X = end }, 1)
            .AtSpeed(SawBladeMovementSpeed).Ease(Ease.InOutQuad).Loop(-1, LoopMode.Yoyo);
    }

    /// <summary>
    /// The part of a crowd in the main game that a lethal blade can take. Each takes more than the one before until the player dodges one, or a crowd
    /// could stay at the same side of the road.
    /// </summary>
    /// <param name="hits">How many have hit the crowd since it last dodged one.</param>
    public static float GetKillShare(int hits) => MathF.Min(MaxKillShare, KillShare + KillShareStep * hits);

    /// <summary>In the main game, a lethal blade goes blunt on a part of the crowd: no single trap ends a run.</summary>
    public void Kill(WarriorBase warrior)
    {
        if (_killsLeft == null && warrior.Parent is CrowdController { GameMode: GameMode.MainGame } crowd)
        {
            _killsLeft = CountMostVictims(crowd);
            crowd.SawHits++;
        }

        if (_killsLeft == 0)
        {
            return; // touched in the same step as the last victim
        }

        warrior.Hit(HitInfo.Lethal(this));
        if (warrior.IsKilled && --_killsLeft == 0)
        {
            Break();
        }
    }

    public void Interact(IPlayer player)
    {
        _hitCount++;
        if (IsLethal)
        {
            return;
        }

        player.Bump();
        FeedbackManager.Instance.GenerateHaptic(HapticType.MediumImpact, isAvailableInAndroid: true);
        if (_hitCount >= _data.Health)
        {
            Break();
        }
    }

    protected override void Update()
    {
        if (_isBroken || LevelManager.Instance.CurrentLevel?.Player is not { } player)
        {
            return;
        }

        if (IsPassedBy(player))
        {
            if (_isInWay && _killsLeft == null)
            {
                player.GetCrowdController().SawHits = 0; // dodged
            }

            Break();
        }
        else
        {
            _warning?.Watch(player, _width * LocalScale.X / 2, _sawBlade.LocalPosition.X, _killsLeft ?? CountMostVictims(player.GetCrowdController()));
            _isInWay |= _warning is { IsLit: true };
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _rotateTween.Kill();
        _movementTween.Kill();
    }

    private static int CountMostVictims(CrowdController crowd) => Math.Max(1, (int)(GetKillShare(crowd.SawHits) * crowd.GetAliveWarriorCount()));

    private bool IsPassedBy(PlayerManager player)
    {
        float first = IsLethal ? player.GetCrowdController().GetFront() : 0;
        return player.WorldPosition.Z + first > WorldPosition.Z;
    }

    private void Break()
    {
        _isBroken = true;
        _warning?.Active = false;
        _rotateTween.Kill();
        _movementTween.Kill();
        _sawBlade.Fold(FoldSeconds);
        Tween.To(this, static obstacle => obstacle._width, static (obstacle, width) => obstacle.SetWidth(width), 0, FoldSeconds).Ease(Ease.InBack);
    }

    private void SetWidth(float width)
    {
        _width = width;
        _bar.Active = width > 0; // its ends don't shrink
        var size = _bar.Model!.Bounds.Size;
        _bar.Stretch = size with { X = MathF.Max(0, width) };
    }
}
