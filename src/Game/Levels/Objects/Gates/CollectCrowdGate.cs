using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>A platform where warriors from earlier time machines wait until the player collects them.</summary>
public sealed class CollectCrowdGate : Spawnable, IInteractable, IUnhittable
{
    private const float BeltPieceLength = 2;

    private static readonly Vector3 _platformOffset = new(0, 0.25f, 0);
    private static readonly Vector3[] _slots = [new(0, 0, 0), new(-1.3f, 0, 0.4f), new(1.3f, 0, 0.4f), new(-0.7f, 0, -0.9f), new(0.7f, 0, -0.9f)];
    private static readonly Color[] _platformColors = [Color.White, Color.FromHex("#B8F0C0"), Color.FromHex("#B0D8FF"), Color.FromHex("#DCC0FF"), Color.FromHex("#FFE0A0")];

    private readonly List<Warrior> _crowd = [];
    private readonly List<Warrior>[] _arrived = [.. _slots.Select(static _ => new List<Warrior>())];
    private readonly BoxCollider _collider = new() { Size = new(10, 3, 3), Center = new(0, 1.5f, 0) };
    private readonly ModelView _platform = new() { Model = Assets.Get<Model>("crowd_platform") };

    public CollectCrowdGate()
    {
        Layer = Layers.Hittable; // blocks bullets
        Components = [_collider, _platform];
    }

    /// <summary>The belt belongs to the level, so that it stays when the platform shrinks away.</summary>
    public override void Init() => Parent!.Add(new SceneObject
    {
        Name = "Side belt",
        Components =
        [
            new StripView
            {
                Models = [Assets.Get<Model>("side_belt")], Spacing = BeltPieceLength,
                From = new Vector3(Warrior.ConveyorOffsetX, 0, 0), To = new Vector3(Warrior.ConveyorOffsetX, 0, LocalPosition.Z + 1),
            },
        ],
    });

    public void RefreshGateVisuals(int extraWarriors) => _platform.Tint = _platformColors[Math.Min(extraWarriors, _platformColors.Length - 1)];

    public void AddWarriorToCrowd(Warrior warrior)
    {
        int slot = _crowd.Count % _slots.Length;
        if (_crowd.Count < _slots.Length)
        {
            Add(new SceneObject { Name = "Pad", LocalPosition = _slots[slot] + _platformOffset, Components = [new ModelView { Model = Assets.Get<Model>("capsule") }] });
        }

        _crowd.Add(warrior);
        warrior.SetParentAndMoveToLocalPositionViaConveyor(this, _slots[slot] + _platformOffset, Ease.Linear, () => SpreadOut(warrior, slot));
    }

    public void Interact(IPlayer player)
    {
        _collider.Active = false;
        foreach (var warrior in _crowd)
        {
            player.GetCrowdController().AddWarriorToCrowd(warrior, warrior.GetWarriorType());
        }

        RunSounds.Current.WarriorsJoined.Play();
        _crowd.Clear();
        this.PlayInteractAnimation(0.3f);
    }

    /// <summary>Spaces out warriors that share a slot.</summary>
    private void SpreadOut(Warrior newcomer, int slot)
    {
        var sharing = _arrived[slot];
        sharing.Add(newcomer);
        for (int i = 0; sharing.Count > 1 && i < sharing.Count; i++)
        {
            var position = _slots[slot] + _platformOffset + new Vector3(i / (float)(sharing.Count - 1) - 0.5f, 0, 0);
            sharing[i].MoveToLocalPosition(position, Ease.Linear);
        }
    }
}
