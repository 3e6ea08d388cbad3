using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// How many fighters the crowd has, behind its last rank, with each gain and loss, and what gates have made of its stats.
/// </summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public class CrowdCountLabel : StateUIElement
{
    private const float MinHeight = 62, DistanceBehindCrowd = 1.5f, ChangeSeconds = 0.9f;
    private const float Width = 176, ChangeWidth = 150, ChangeHeight = 70;
    private const float SkillButtonsEdge = 176;

    private readonly Kit.Text _count = new(size: 58);
    private readonly Kit.Text _change = new(size: 64)
    {
        Anchor = Anchor.Right,
        Size = new(ChangeWidth, ChangeHeight),
        Alpha = 0,
    };
    private readonly GainLabel _fireRate = new("upgrade_fire_rate"), _range = new("upgrade_range"), _income = new("upgrade_income");
    private readonly GainLabel _shots = new("stat_double_shot", isFactor: true); // as its gate says
    private int _shownCount, _shownChange, _shownFallen, _initialShots;
    private bool _isAtWall;
    private Tween _punch, _fade;

    public CrowdCountLabel()
    {
        Anchor = Anchor.BottomLeft.WithCenterPivot();
        Size = new(Width, 74);
        HitTest = HitTestMode.None;
        Children =
        [
            new Kit.Panel("shade") { Anchor = Anchor.Fill },
            new Kit.Icon("warriors", 66).CenterAt(44, 36),
            _count.At(80, 4, 88, 64),
            _fireRate,
            _range,
            _income,
            _shots,
            _change,
        ];
    }

    /// <summary>Null once the crowd is gone.</summary>
    protected virtual IPlayer? Player => GameManager.Instance.PlayerManager is { IsKilled: false } player ? player : null;

    private bool HasGains => Size.X > Width;

    private CrowdController? Crowd => Player?.GetCrowdController();

    public override void Init()
    {
        Active = true;
        _shownCount = Crowd?.GetAliveWarriorCount() ?? 0;
        _shownChange = 0;
        _shownFallen = Crowd?.Fallen ?? 0;
        _isAtWall = false;
        _change.Alpha = 0;
        _change.Write($"+{88} -{88}"); // as long as a change gets, so that none allocates in mid-run
        _count.Write($"{_shownCount}");
        _initialShots = Crowd?.ShotCount ?? 1;
        _income.Icon = "upgrade_income";
        ShowGains(0, 0, 0, 0);
        LateUpdate();
    }

    public override void Exit()
    {
        _fade.Kill();
        Active = false;
    }

    protected override void LateUpdate()
    {
        if (Player is PlayerManager { SectionType: SectionType.LevelEnd })
        {
            Active = false; // the crowd vanishes in the gate
            return;
        }

        RefreshCount();
        if (_shownCount > 0 && Player is { } player && Camera.Main is { } camera)
        {
            _isAtWall = player is PlayerManager { SectionType: SectionType.LevelEndShooter } && HexagonLevelEndController.Current != null;
            var (crowd, shooter) = (player.GetCrowdController(), player.GetPlayerShooterController());
            ShowGains(shooter.FireRateGain, shooter.RangeGain, (player as PlayerManager)?.Income.GateGain ?? 0, crowd.ShotCount / (float)_initialShots - 1);
            Follow(crowd, camera);
        }
    }

    private void RefreshCount()
    {
        int count = Crowd?.GetAliveWarriorCount() ?? 0;
        int fallen = Crowd?.Fallen ?? _shownFallen;
        int change = count - _shownCount;
        if (change > 0 || (change < 0 && !_isAtWall)) // every crowd ends at the wall
        {
            ShowChange(change);
        }
        else if (change == 0 && fallen > _shownFallen && !_isAtWall)
        {
            ShowExchange(fallen - _shownFallen);
        }

        if (change != 0)
        {
            _count.Write($"{count}");
        }

        (_shownCount, _shownFallen) = (count, fallen);
    }

    private void Follow(CrowdController crowd, Camera camera)
    {
        var position = camera.ToScreen(crowd.WorldPosition with { Z = crowd.WorldPosition.Z + crowd.GetRear() - DistanceBehindCrowd });
        float maxX = Screen.Width - Size.X / 2 - (HasGains ? 0 : ChangeWidth);
        Position = new Vector2(MathF.Max(SkillButtonsEdge + Size.X / 2, MathF.Min(maxX, position.X)), MathF.Max(MinHeight, position.Y));
    }

    private void ShowGains(float fireRate, float range, float income, float shots)
    {
        float width = Width;
        width += _fireRate.Show(fireRate, x: width);
        width += _range.Show(range, x: width);
        width += _income.Show(income, x: width);
        width += _shots.Show(shots, x: width);
        Size = Size with { X = width };
        _change.Position = HasGains ? new(Width - width, ChangeHeight) : new(ChangeWidth - 12, 0); // above the count, where the gains leave no room beside it
    }

    /// <summary>Changes in quick succession add up to one number.</summary>
    private void ShowChange(int change)
    {
        _shownChange = _fade.IsDone || Math.Sign(_shownChange) != Math.Sign(change) ? change : _shownChange + change;
        _change.Color = change > 0 ? RunFloatingTexts.Gain.Color : RunFloatingTexts.Loss.Color;
        _change.Write($"{(_shownChange > 0 ? "+" : "")}{_shownChange}");
        PopChange();
    }

    /// <summary>As many have joined as fell, which the count alone wouldn't show.</summary>
    private void ShowExchange(int count)
    {
        _shownChange = 0;
        _change.Color = Color.White;
        _change.Write($"+{count} -{count}");
        PopChange();
    }

    private void PopChange()
    {
        _fade.Kill();
        _change.Alpha = 1;
        _fade = _change.FadeTo(0, 0.25f).Delay(ChangeSeconds);
        _punch.Complete();
        _punch = _count.Punch(TransformChannel.Scale, new Vector3(0.4f), 0.3f, vibrato: 1);
    }
}
