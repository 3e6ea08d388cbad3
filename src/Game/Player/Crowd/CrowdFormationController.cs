using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>Assigns the members' places: the hero and the warriors in rings, champions on an arc in front of them and pets behind.</summary>
public sealed class CrowdFormationController(CrowdController crowd) : Component
{
    private const float RegroupSpeed = 5;
    private const float LevelEndSpeed = 0.2f;

    private readonly ReformationDistance _reformationDistance = crowd.Rules.ReformationDistance;
    private readonly FormationSettings _settings = FormationSettings.For(crowd.Rules.GameMode);
    private List<Vector3> _crowdPositions = FormationSettings.For(crowd.Rules.GameMode).Crowd.CalculatePositions();
    private float _radiusOffset;
    private bool _isLevelEnd;
    private double _regroupAt = double.MaxValue;

    /// <summary>What the delay of <see cref="ReformationDistance"/> counts: seconds, or metres along the road.</summary>
    private double Progress => _reformationDistance.IsDurationBased ? Time.Game : crowd.WorldPosition.Z;

    /// <summary>Widens the rings to make room for a hero.</summary>
    public void IncreaseFormationRadius(float offset)
    {
        _radiusOffset += offset;
        _crowdPositions = _settings.Crowd.CalculatePositions(_radiusOffset);
    }

    /// <summary>Wraps around when there are more members than slots.</summary>
    public Vector3 GetCrowdPositionByIndex(int index) => _crowdPositions[index % _crowdPositions.Count];

    public float GetRadius(int count) => float.Lerp(
        _settings.FormationRadius.X, _settings.FormationRadius.Y, Math.Clamp(count / (float)_crowdPositions.Count, 0, 1));

    /// <summary>A loop, because warriors join in mid-run and must not cost memory.</summary>
    public int GetCompanionCount(CompanionPlace place)
    {
        int count = 0;
        foreach (var companion in crowd.Companions)
        {
            count += companion.Place == place ? 1 : 0;
        }

        return count;
    }

    /// <summary>Sends every member to its place, unless the level end was reached.</summary>
    /// <param name="speed">Metres per second; 0 for the default speed.</param>
    public void AdjustCrowdPositions(float speed = 0)
    {
        if (!_isLevelEnd)
        {
            PlaceAll(speed);
        }
    }

    /// <summary>Closes the gaps later, as set by <see cref="ReformationDistance"/>. Another loss puts it off.</summary>
    public void AdjustCrowdPositionsWithDelay() => _regroupAt = Progress + _reformationDistance.Distance;

    /// <summary>At the level end, champions and pets move inwards once, and then all keep their places.</summary>
    public void ToggleLevelEndMode(bool isLevelEnd)
    {
        _isLevelEnd = isLevelEnd;
        PlaceAll(LevelEndSpeed);
    }

    /// <summary>An elite warrior only counts when no other warrior is left.</summary>
    public bool TryGetClosestWarrior(Vector3 position, out WarriorBase? warrior)
    {
        warrior = crowd.Warriors.MinBy(GetDistance) ?? crowd.Companions.OfType<WarriorBase>().MinBy(GetDistance);
        return warrior != null;

        float GetDistance(WarriorBase warrior) => Vector3.DistanceSquared(warrior.WorldPosition, position);
    }

    protected override void Update()
    {
        if (Progress >= _regroupAt)
        {
            _regroupAt = double.MaxValue;
            AdjustCrowdPositions(RegroupSpeed);
        }
    }

    private void PlaceAll(float speed)
    {
        int slot = 0;
        foreach (var companion in crowd.Companions)
        {
            if (companion.Place == CompanionPlace.Middle)
            {
                companion.MoveToLocalPosition(GetCrowdPositionByIndex(slot++), Ease.OutQuad, 0, speed);
            }
        }

        foreach (var warrior in crowd.Warriors)
        {
            warrior.MoveToLocalPosition(GetCrowdPositionByIndex(slot++), Ease.OutQuad, 0, speed);
        }

        PlaceArc(CompanionPlace.Front, _settings.Champions, GetRadius(slot), speed);
        PlaceArc(CompanionPlace.Back, _settings.Pets, GetRadius(slot), speed);
    }

    private void PlaceArc(CompanionPlace place, AlternatingArcFormation arc, float radius, float speed)
    {
        float maxX = _isLevelEnd ? _settings.LevelEndMaxPositionX : float.MaxValue;
        int count = GetCompanionCount(place);
        int slot = 0;
        foreach (var companion in crowd.Companions)
        {
            if (companion.Place == place)
            {
                var position = arc.GetPosition(slot++, count, radius + companion.Spacing);
                position.X = Math.Clamp(position.X, -maxX, maxX);
                companion.MoveToLocalPosition(position, Ease.OutQuad, 0, speed);
            }
        }
    }
}
