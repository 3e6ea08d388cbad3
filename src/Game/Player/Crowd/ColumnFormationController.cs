using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>Warriors in a column that fits one side of the main game's road. All companions follow it.</summary>
public sealed class ColumnFormationController(
    CrowdController crowdController, List<Warrior> crowd, List<EliteWarrior> elites, List<ICompanion> companions, ReformationDistance reformationDistance)
    : CrowdFormationController(crowdController, crowd, elites, companions, reformationDistance, Settings.Column.CalculatePositions())
{
    private readonly List<Vector3> _roadPositions = Settings.Column.CalculatePositions(), _levelEndPositions = Settings.ColumnLevelEnd.CalculatePositions();

    protected override Vector2 RadiusRange => Column.Radius;

    protected override Vector2 BodySizeRange => Settings.Column.BodySize;

    protected override float LevelEndSpeed => 3;

    private ColumnFormation Column => IsLevelEnd ? Settings.ColumnLevelEnd : Settings.Column;

    public override Vector3 GetLevelEndPosition(int index) => _levelEndPositions[index % _levelEndPositions.Count];

    protected override void OnLevelEndChanged() => Positions = IsLevelEnd ? _levelEndPositions : _roadPositions;

    protected override void PlaceFollowers(int warriorCount, float radius, float speed)
    {
        float rear = GetRear(warriorCount);
        foreach (var (place, slots) in Settings.ColumnFollowers)
        {
            int next = 0;
            foreach (var companion in Companions)
            {
                if (companion.Place == place)
                {
                    var slot = slots[next++ % slots.Count];
                    float x = Math.Clamp(slot.X, -Column.MaxX, Column.MaxX);
                    companion.MoveToLocalPosition(new Vector3(x, slot.Y, slot.Z + rear), Ease.OutQuad, 0, speed);
                }
            }
        }

        if (Settings.Pets.HasFixedRadius) // set in the debug console
        {
            PlaceArc(CompanionPlace.Back, Settings.Pets, -radius, Settings.PetsLevelEndMaxPositionX, speed);
        }
    }

    private float GetRear(int warriorCount)
    {
        float rear = 0;
        for (int i = 0; i < Math.Min(warriorCount, Positions.Count); i++)
        {
            rear = MathF.Min(rear, Positions[i].Z);
        }

        return rear;
    }
}
