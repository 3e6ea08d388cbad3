using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>Says at the feet of an enemy in the crowd's way how many warriors he will take. Above him, it would hide the gates.</summary>
public sealed class StrikeLabel : SceneObject
{
    private const float FontSize = 76, Reach = 0.5f;

    private static readonly Vector3 _beforeFeet = new(0, 0.3f, 0.7f);

    private readonly RoadEnemyWarrior _enemy;
    private readonly Label _text;
    private int _shownCount;

    public StrikeLabel(RoadEnemyWarrior enemy)
    {
        _enemy = enemy;
        LocalScale = Vector3.Zero; // not inactive, so that its mesh is built with the level
        LocalPosition = _beforeFeet;
        Children = [WorldLabel.Create(out _text, default, FontSize, tilt: 35, width: 200)];
        _text.Color = RunFloatingTexts.Loss.Color;
        _text.Write($"-{88}"); // as long as the text gets, so that no change in mid-run allocates
    }

    protected override void Update()
    {
        var player = GameManager.Exists && GameManager.Instance.IsRunning ? GameManager.Instance.PlayerManager : null; // not in the dungeon
        bool isShown = player != null && IsInWayOf(player);
        LocalScale = isShown ? Vector3.One : Vector3.Zero;
        int count = isShown ? _enemy.CountVictims(player!) : _shownCount;
        if (count != _shownCount)
        {
            _shownCount = count;
            _text.Write($"-{count}");
        }
    }

    /// <summary>Faces the camera when the enemy turns.</summary>
    protected override void LateUpdate() => WorldRotation = Quaternion.Identity;

    private bool IsInWayOf(PlayerManager player)
    {
        var distance = WorldPosition - player.WorldPosition;
        return distance.Z is > 0 and < ChosenFrame.Distance && MathF.Abs(distance.X) < player.GetColliderRadius() + Reach;
    }
}
