using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Player;

/// <summary>
/// Assigns formation slots: warriors in rings, companions in the middle, in front or behind. On the main game's road the
/// warriors form a column, which all companions follow.
/// </summary>
public sealed class CrowdFormationController(
    CrowdController crowdController,
    List<Warrior> crowd,
    List<EliteWarrior> elites,
    List<ICompanion> companions,
    ReformationDistance reformationDistance)
{
    private const float RegroupSpeed = 5;
    private const float LevelEndSpeed = 0.2f;
    private const float ColumnLevelEndSpeed = 3;

    private readonly FormationSettings _settings = FormationSettings.Instance;
    private readonly bool _isColumn = crowdController.GameMode == GameMode.MainGame;
    private float _radiusOffset;
    private List<Vector3> _crowdPositions = crowdController.GameMode == GameMode.MainGame
        ? FormationSettings.Instance.Column.CalculatePositions()
        : FormationSettings.Instance.Crowd.CalculatePositions();
    private bool _isLevelEnd;
    private bool _preventCrowdPositionAdjustments;
    private Coroutine _reformRoutine;

    private ColumnFormation Column => _isLevelEnd ? _settings.ColumnLevelEnd : _settings.Column;

    /// <summary>Widens the rings to make room for a hero. A column has him behind it.</summary>
    public void IncreaseFormationRadius(float offset)
    {
        if (_isColumn)
        {
            return;
        }

        _radiusOffset += offset;
        var formation = _settings.Crowd;
        formation.IncreaseRadius(_radiusOffset);
        _crowdPositions = formation.CalculatePositions();
        formation.IncreaseRadius(-_radiusOffset); // restore: the settings object is shared between levels
    }

    /// <summary>Wraps around when there are more members than slots.</summary>
    public Vector3 GetCrowdPositionByIndex(int index) => _crowdPositions[index % _crowdPositions.Count];

    public float GetRadius(int count)
    {
        var radius = _isColumn ? Column.Radius : _settings.FormationRadius;
        return float.Lerp(radius.X, radius.Y, Math.Clamp(count / (float)_crowdPositions.Count, 0, 1));
    }

    public int GetCompanionCount(CompanionPlace place)
    {
        int count = 0;
        foreach (var companion in companions)
        {
            count += companion.Place == place ? 1 : 0;
        }

        return count;
    }

    /// <param name="adjustmentSpeed">Metres per second; 0 for the default speed.</param>
    public void AdjustCrowdPositions(bool isCrowdOnly, float adjustmentSpeed)
    {
        if (_preventCrowdPositionAdjustments)
        {
            return;
        }

        int firstWarrior = 0;
        if (!isCrowdOnly && !_isColumn)
        {
            foreach (var companion in companions)
            {
                if (companion.Place == CompanionPlace.Middle)
                {
                    companion.MoveToLocalPosition(GetCrowdPositionByIndex(firstWarrior++), Ease.OutQuad, 0, adjustmentSpeed);
                }
            }
        }

        for (int i = 0; i < crowd.Count; i++)
        {
            crowd[i].MoveToLocalPosition(GetCrowdPositionByIndex(firstWarrior + i), Ease.OutQuad, 0, adjustmentSpeed);
        }

        float radius = GetRadius(crowd.Count + firstWarrior);
        if (_isColumn)
        {
            FollowColumn(adjustmentSpeed);
            if (_settings.Pets.HasFixedRadius) // set in the debug console
            {
                AdjustArc(CompanionPlace.Back, _settings.Pets, -radius, _settings.PetsLevelEndMaxPositionX, adjustmentSpeed);
            }

            return;
        }

        AdjustArc(CompanionPlace.Front, _isLevelEnd ? _settings.ChampionsLevelEnd : _settings.Champions, radius, _settings.ChampionsLevelEndMaxPositionX, adjustmentSpeed);
        AdjustArc(CompanionPlace.Back, _isLevelEnd ? _settings.PetsLevelEnd : _settings.Pets, -radius, _settings.PetsLevelEndMaxPositionX, adjustmentSpeed);
    }

    /// <summary>Closes the gaps after a delay or a distance, as set by <see cref="ReformationDistance"/>.</summary>
    public void AdjustCrowdPositionsWithDelay(IPlayer player)
    {
        _reformRoutine.Stop();
        if (crowdController.ActiveInScene)
        {
            _reformRoutine = crowdController.Run(RegroupAfterDelay(player));
        }
    }

    public void TogglePositionLock(bool isLocked) => _preventCrowdPositionAdjustments = isLocked;

    /// <summary>Switches to the level-end formation and locks the positions.</summary>
    public void ToggleLevelEndMode(bool isLevelEnd)
    {
        _isLevelEnd = isLevelEnd;
        if (_isColumn)
        {
            _crowdPositions = Column.CalculatePositions();
        }

        AdjustCrowdPositions(isCrowdOnly: false, _isColumn ? ColumnLevelEndSpeed : LevelEndSpeed);
        _preventCrowdPositionAdjustments = isLevelEnd;
    }

    public bool TryGetClosestWarrior(Vector3 position, out WarriorBase? warrior)
    {
        warrior = null;
        float nearest = float.MaxValue;
        foreach (var member in crowd)
        {
            KeepIfCloser(member, position, ref nearest, ref warrior);
        }

        if (warrior != null)
        {
            return true;
        }

        foreach (var elite in elites)
        {
            KeepIfCloser(elite, position, ref nearest, ref warrior);
        }

        return warrior != null;
    }

    private static void KeepIfCloser(WarriorBase candidate, Vector3 position, ref float nearest, ref WarriorBase? warrior)
    {
        float distance = Vector3.DistanceSquared(candidate.WorldPosition, position);
        if (distance < nearest)
        {
            nearest = distance;
            warrior = candidate;
        }
    }

    private void FollowColumn(float speed)
    {
        float rear = 0;
        for (int i = 0; i < Math.Min(crowd.Count, _crowdPositions.Count); i++)
        {
            rear = MathF.Min(rear, _crowdPositions[i].Z);
        }

        foreach (var (place, slots) in _settings.ColumnFollowers)
        {
            int next = 0;
            foreach (var companion in companions)
            {
                if (companion.Place == place)
                {
                    var slot = slots[next++ % slots.Count];
                    float x = Math.Clamp(slot.X, -Column.MaxX, Column.MaxX);
                    companion.MoveToLocalPosition(new Vector3(x, slot.Y, slot.Z + rear), Ease.OutQuad, 0, speed);
                }
            }
        }
    }

    /// <param name="radius">Negative for an arc behind the crowd.</param>
    private void AdjustArc(CompanionPlace place, AlternatingArcFormation arc, float radius, float levelEndMaxX, float speed)
    {
        int count = GetCompanionCount(place);
        int slot = 0;
        foreach (var companion in companions)
        {
            if (companion.Place == place)
            {
                var position = arc.GetPosition(slot++, count, radius + MathF.CopySign(companion.Spacing, radius));
                companion.MoveToLocalPosition(ClampAtLevelEnd(position, levelEndMaxX), Ease.OutQuad, 0, speed);
            }
        }
    }

    private Vector3 ClampAtLevelEnd(Vector3 position, float maxX) => _isLevelEnd ? position with { X = Math.Clamp(position.X, -maxX, maxX) } : position;

    private IEnumerator<Wait> RegroupAfterDelay(IPlayer player)
    {
        if (reformationDistance.IsDurationBased)
        {
            yield return Wait.Seconds(reformationDistance.Distance);
        }
        else
        {
            float end = crowdController.WorldPosition.Z + reformationDistance.Distance;
            while (crowdController.WorldPosition.Z < end)
            {
                yield return Wait.Frame;
            }
        }

        if (!player.IsKilled && crowdController.GetAliveWarriorCount() > 0)
        {
            AdjustCrowdPositions(isCrowdOnly: false, RegroupSpeed);
        }
    }
}
